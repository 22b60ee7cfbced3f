import NetInfo from '@react-native-community/netinfo';

/** Hears each time the line is lost, and each time it is back. Answers a function that stops it. */
export function onLineChange(hear: (isBack: boolean) => void): () => void {
  let wasConnected = true;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected === null || isConnected === wasConnected) return; // null: not known yet
    wasConnected = isConnected;
    hear(isConnected);
  });
}
