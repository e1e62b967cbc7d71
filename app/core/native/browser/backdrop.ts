/** The backdrop of a layer in a browser: it can be pressed, but is no control. */
export const BACKDROP = '[role=presentation][tabindex="-1"]'
