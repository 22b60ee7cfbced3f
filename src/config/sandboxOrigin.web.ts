/** In the browser the sandbox serves the app itself. */
export const sandboxOrigin = window.location.origin;
