/** Whether a browser scrolls this element sideways. */
export const scrollsSideways = (element: HTMLElement): boolean =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)
