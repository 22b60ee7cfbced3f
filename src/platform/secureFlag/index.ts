import { preventScreenCaptureAsync } from 'expo-screen-capture';

/** Keeps the app's window out of screenshots and recordings, where the phone can. */
export const enableSecureFlag = () => void preventScreenCaptureAsync().catch(() => {});
