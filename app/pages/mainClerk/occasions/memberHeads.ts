import { d, load, save } from '../../../core/state'
import type { OccasionMember } from '../../../core/types/occasion'
import { api } from '../api'

/** Keeps the portraits of an occasion's first members, from which its row draws a mosaic. */
export const keepMemberHeads = async (
  occasionId: string,
  members: readonly OccasionMember[],
): Promise<void> => {
  if (!members.length) return
  const heads = members.flatMap(({ clerk }) => clerk?.headimg ?? [])
  const kept = await load('OccasionListUserDataMap')
  await save('OccasionListUserDataMap', { ...kept, [occasionId]: heads })
}

/** Members around the phone's position. */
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
