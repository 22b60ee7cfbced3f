/**
 * Passes the browser's `online` and `offline` events on as true and false, until the answered
 * function removes both listeners.
 */
export function onLineChange(hear: (isBack: boolean) => void): () => void {
  const back = () => hear(true);
  const lost = () => hear(false);
  window.addEventListener('online', back);
  window.addEventListener('offline', lost);
  return () => {
    window.removeEventListener('online', back);
    window.removeEventListener('offline', lost);
  };
}
