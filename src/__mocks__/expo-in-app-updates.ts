/**
 * Finds no update, unless a test gives the mock another answer.
 */
export const checkForUpdate = jest.fn(async () => ({ updateAvailable: false }));
