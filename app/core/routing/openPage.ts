import { openView } from './open'

/** Shows a web page inside the client. */
export const openPage = (url: string, title?: string): void =>
  openView('HtmlContent', { content: { url, title } })
