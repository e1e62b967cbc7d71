import { d, load, save } from '../../../core/state'
import type { OccasionMember } from '../../../core/types/occasion'
import { api } from '../api'

/** Caches the portraits of an occasion's first members, from which its row in the list draws a mosaic. */
export const keepMemberHeads = async (
  occasionId: string,
  members: readonly OccasionMember[],
): Promise<void> => {
  if (!members.length) return
  const heads = members.flatMap(({ clerk }) => clerk?.headimg ?? [])
  const kept = await load('OccasionListUserDataMap')
  await save('OccasionListUserDataMap', { ...kept, [occasionId]: heads })
}

/** Asks for a page of an occasion's members, the nearest first. */
export const loadMembers = (groupId: string, skip: number, limit: number, tagCode: string | null = null) =>
  api.clerk_situation_page_list({
    userId: d.user?.id ?? '',
    groupId,
    skip,
    limit,
    lng: d.lng,
    lat: d.lat,
    orderBy: 'distance',
    filter: null,
    tagCode,
  })
