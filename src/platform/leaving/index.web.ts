/** Hears each time the page is hidden, and each time it is shown again. */
export function onFrontChange(hear: (isInFront: boolean) => void) {
  const tell = () => hear(!document.hidden);
  document.addEventListener('visibilitychange', tell);
  return () => document.removeEventListener('visibilitychange', tell);
}

/** Runs when the page is reloaded or closed, and when it is hidden: a hidden tab may be discarded. */
export function onLeaving(run: () => void) {
  const endHidden = onFrontChange((isInFront) => isInFront || run());
  window.addEventListener('pagehide', run);
  return () => {
    window.removeEventListener('pagehide', run);
    endHidden();
  };
}
