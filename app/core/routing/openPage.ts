import { open } from './open'

/** Shows a web page inside the client. */
export const openPage = (url: string, title?: string): void =>
  open('HtmlContent', { content: { url, title } })
