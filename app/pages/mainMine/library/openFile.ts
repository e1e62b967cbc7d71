import type { LibraryFile } from '../../../core/calls/library'
import { openView } from '../../../core/routing/open'
import { openAddress } from '../../../core/routing/openPage'
import { fileTarget } from './fileFacts'

/** Opens a file of an enterprise's library. A web page among them may lie anywhere. */
export const openFile = (file: LibraryFile): void => {
  const [name, options] = fileTarget(file) ?? []
  if (name === 'HtmlContent') openAddress(options.content.url!, file.title)
  else if (name) openView(name, options)
}
