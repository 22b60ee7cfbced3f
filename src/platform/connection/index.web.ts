export function onReconnect(run: () => void): () => void {
  const listener = () => run();
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
}
