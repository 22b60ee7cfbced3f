// No dialog opens. A test picks with `fireEvent(field, 'pick', '2026-03-05')`, or '15:30'.
export const DateTimePickerAndroid = { open: jest.fn() };
