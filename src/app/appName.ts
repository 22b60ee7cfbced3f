/**
 * Holds the app's name, once as `name` and once for display.
 */
export const AppNameRecord = { name: 'Quillmoran', displayName: 'Quillmoran' };
