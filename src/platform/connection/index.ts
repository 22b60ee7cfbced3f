import NetInfo from '@react-native-community/netinfo';

/** Runs each time the line comes back after it was lost. Answers a function that stops it. */
export function onReconnect(run: () => void): () => void {
  let wasLost = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected === null) return; // not known yet
    const isBack = isConnected && wasLost;
    wasLost = !isConnected;
    if (isBack) run();
  });
}
