import type { Enterprise } from '../../app/core/types/enterprise'
import { roleIn, STRANGER } from '../cards/staff'
import type { World } from '../core/world'
import { isFavourite } from '../favourites/store'
import type { Person } from '../people/people'
import { channelOf, enterprises } from './enterprises'
import { ranksOf } from './ranks'

/** An enterprise's record, without its phone number if that is hidden and the viewer does not work there. */
export const withVisiblePhone = (world: World, enterprise: Enterprise, viewer: Person | null): Enterprise =>
  enterprise.hiddenPhone === 1 && roleIn(world, enterprise.code, viewer?.id) === STRANGER
    ? { ...enterprise, phone: '' }
    : enterprise

/** An enterprise as its viewer sees it. */
export const showEnterprise = (world: World, enterprise: Enterprise, viewer: Person | null): Enterprise => ({
  ...withVisiblePhone(world, enterprise, viewer),
  ...ranksOf(enterprise, enterprises(world).values()),
  channel: channelOf(enterprise),
  isFavorites: isFavourite(world, viewer, 'company', enterprise.code) ? 1 : 0,
})
