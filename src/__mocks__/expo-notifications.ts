// A phone that allows notifications, and on which nobody presses one.
export const DEFAULT_ACTION_IDENTIFIER = 'default';
export const AndroidImportance = { HIGH: 6 };
export const requestPermissionsAsync = async () => ({ granted: true });
export const setNotificationChannelAsync = jest.fn(async () => null);
/**
 * Each notification gets the same id, so a test cannot tell two apart by it.
 */
export const scheduleNotificationAsync = jest.fn(async () => 'id');
export const dismissAllNotificationsAsync = jest.fn(async () => {});
export const setBadgeCountAsync = jest.fn(async () => true);
/**
 * With null, the app starts as if no notification had opened it.
 */
export const getLastNotificationResponse = jest.fn(() => null);
export const clearLastNotificationResponse = () => {};
/**
 * The listener is not kept, so it is never called; `remove` is there for the caller's cleanup.
 */
export const addNotificationResponseReceivedListener = jest.fn(() => ({ remove() {} }));
