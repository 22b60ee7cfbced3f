/** A page cannot close itself: the browser's back button keeps its usual effect. */
export function useBackLeavesApp() {}
