import { posterCalls } from '../../app/core/calls/posters'
import { cards } from '../cards/cards'
import { demoWorld } from '../core/testing'
import { contentOf } from './content'
import { madePoster } from './store'
import { findTemplate, templateGroups } from './templates'

test('a poster prints the phone of a card only for whoever may see it', async () => {
  const { world, ask, control } = demoWorld()
  // This enterprise hides the contacts of its cards.
  const {
    id: clerkId,
    merchantCode,
    userId,
    phone,
  } = [...cards(world).values()].find(card => card.merchantCode === 'M1009')!
  const { templateCode } = templateGroups('merchantEvent', '')[0].list![0]
  const order = { templateCode, merchantCode, clerkId, showName: true, showPhone: true }
  const printed = async (ordererId?: string) => {
    const { url } = await ask(posterCalls, 'poster_template_data', order, ordererId)
    control('clock', { milliseconds: 2000 })
    const poster = madePoster(world, url.match(/(\w+)\.png$/)![1])!
    return (await contentOf(world, poster, findTemplate(templateCode)!)).person?.phone
  }
  expect([await printed(), await printed('1001'), await printed(userId)]).toEqual(['', '', phone])
})
