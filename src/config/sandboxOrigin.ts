/** A phone reaches the sandbox over `adb reverse`. */
export const sandboxOrigin = 'http://localhost:4000';
