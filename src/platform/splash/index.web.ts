// The page itself brings the splash: see public/index.html.
const element = () => document.getElementById('splash');

export const splash = {
  hold() {},
  isVisible: () => element() !== null,
  shownFor: () => performance.now(),
  hide: () => element()?.remove(),
};
