// A page cannot close itself, nor take over the browser's back button, which keeps its usual effect.
export function useBackLeavesApp() {}
export const useBackCloses: (close: (() => unknown) | undefined) => void = () => {};
export const useSecondPress = (_isOpen: boolean, _within: number) => () => false;
