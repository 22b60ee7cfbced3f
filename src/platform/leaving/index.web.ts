/** Runs when the page is reloaded or closed, and when it is hidden: a hidden tab may be discarded. */
export function onLeaving(run: () => void) {
  const runIfHidden = () => document.hidden && run();
  window.addEventListener('pagehide', run);
  document.addEventListener('visibilitychange', runIfHidden);
  return () => {
    window.removeEventListener('pagehide', run);
    document.removeEventListener('visibilitychange', runIfHidden);
  };
}
