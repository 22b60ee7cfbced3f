// A test finds it with `screen.UNSAFE_getByType(WebView)`, and reads its `source`.
export const WebView = () => null;
