/** Name and version of the browser, which is the system here. */
export const systemVersion =
  /(Firefox|Edg|Chrome|Version)\/\d+/.exec(navigator.userAgent)?.[0].replace('/', ' ') ?? '浏览器'
