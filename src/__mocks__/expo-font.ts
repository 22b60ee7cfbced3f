// The fonts are there from the start, so that no icon is drawn anew behind a test's back.
export const isLoaded = () => true;
export const loadAsync = async () => {};
