const scrollsSideways = (element: HTMLElement): boolean =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX)

export const isField = (element: HTMLElement): boolean => element.matches('input, textarea')

/** What a browser itself moves sideways at this place: a row that scrolls, or the text of a field. */
export const moverAt = (target: EventTarget | null, area?: HTMLElement): HTMLElement | null => {
  for (let node = target as HTMLElement | null; node && node !== area; node = node.parentElement)
    if (isField(node) || scrollsSideways(node)) return node
  return null
}
