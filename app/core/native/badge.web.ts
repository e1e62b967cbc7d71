const title = globalThis.document?.title ?? ''

/** A browser shows the count before the page's title. */
export const setBadge = (count: number): void => {
  if (globalThis.document) document.title = count ? `(${count}) ${title}` : title
}
