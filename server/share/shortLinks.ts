import type { Page } from '../core/page'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { noPage } from '../core/webPage'
import { piece, type World } from '../core/world'

/** A longer address would not fit into the header that leads to it. */
const LONGEST = 4000

const links = piece(() => new Map<string, string>())

/** A path of a few letters that leads to a long address. */
export const shorten = (world: World, address = ''): string => {
  if (!/^https?:\/\//.test(address) || !URL.canParse(address) || address.length > LONGEST)
    refuse('链接格式不正确')
  const id = token(3)
  links(world).set(id, address)
  return `/s/${id}`
}

export const shortLinkPage: Page = {
  path: '/s/',
  handle({ url, response, world }) {
    const address = links(world).get(url.pathname.slice('/s/'.length))
    if (address) response.writeHead(302, { location: new URL(address).href }).end()
    else noPage(response, '该链接已失效')
  },
}
