/** Size of the logo in the header of a web page. */
export const WEBVIEW_HEADER_LOGO_WIDTH = 96
export const WEBVIEW_HEADER_LOGO_HEIGHT = 36
