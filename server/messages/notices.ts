/*
 * Keeps notices addressed to everybody and lets a client look one up by id. The control stores a
 * notice and signals each person with only its id, time and app; title and content are answered by
 * the lookup, until the notice's time has passed.
 */
import type { Notice } from '../../app/core/types/messages'
import { DAY } from '../../app/core/utils/dates'
import { noticeAllCalls } from '../../app/notice/calls'
import { answers } from '../core/answers'
import type { Control } from '../core/control'
import { piece } from '../core/world'
import { people } from '../people/people'
import { tell } from '../push/tell'

/** A notice is valid until its `time`. */
const notices = piece((): (Notice & { time: number })[] => [])

export const noticeEndpoints = answers(noticeAllCalls, {
  noticeAllCheck: ({ id }, { world }) =>
    notices(world).find(one => one.id === id && one.time > world.now()) ?? null,
})

export const noticeControls: Record<string, Control> = {
  /** {title, content, time?, app?}: announces a notice to everybody; answers its id. */
  noticeAll({ title, content, time, app }, world) {
    // The list only grows here, so its length plus one is a fresh id: the third notice gets "3".
    const notice = { id: String(notices(world).length + 1), title, content, time: time ?? world.now() + DAY }
    notices(world).push(notice)
    for (const userId of people(world).keys())
      tell(world, userId, 'noticeAll', { id: notice.id, time: notice.time, app })
    return notice.id
  },
}
