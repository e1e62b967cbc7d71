/** Messages composed on this phone that have not gone out. They are kept for the next opening of their chat. */
import { unsentKey } from '../../core/messenger/keptKeys'
import { isCurrent, sessionNumber } from '../../core/session'
import { load, save } from '../../core/state'
import type { UnsentMessage } from '../../core/types/im'
import { queue } from '../../core/utils/queue'

/** How many discarded messages of a conversation are remembered. */
const MOST_DISCARDED = 100

/** So that none is lost when several messages fail at once. */
const inOrder = queue()

/** Changes the saved list. Answers true where the phone has refused to save it. */
const change = (id: string, alter: (list: UnsentMessage[]) => UnsentMessage[]) => {
  const key = unsentKey(id)
  const session = sessionNumber()
  const write = async () => {
    const list = (await load(key)) ?? []
    return isCurrent(session) && save(key, alter(list))
  }
  return inOrder(write).catch(() => true)
}

const without = (list: UnsentMessage[], { envelope }: UnsentMessage) =>
  list.filter(one => one.envelope.timestamp !== envelope.timestamp)

const read = (id: string) => inOrder(async () => (await load(unsentKey(id))) ?? [])

export const loadUnsent = async (id: string): Promise<UnsentMessage[]> =>
  (await read(id)).filter(({ isDiscarded }) => !isDiscarded)

/** The timestamps of the discarded messages. */
export const loadDiscarded = async (id: string): Promise<(number | undefined)[]> =>
  (await read(id)).flatMap(({ envelope, isDiscarded }) => (isDiscarded ? [envelope.timestamp] : []))

export const keepUnsent = (id: string, message: UnsentMessage): Promise<boolean> =>
  change(id, list => [
    ...without(list, message),
    { envelope: message.envelope, localFile: message.localFile, refusal: message.refusal },
  ])

export const forgetUnsent = (id: string, message: UnsentMessage): Promise<boolean> =>
  change(id, list => without(list, message))

/** Remembers of a message only that it must not show again. */
export const discardUnsent = (
  id: string,
  { envelope: { type, timestamp } }: UnsentMessage,
): Promise<boolean> => {
  const mark: UnsentMessage = { envelope: { type, timestamp }, isDiscarded: true }
  return change(id, list => {
    const marks = [...list.filter(({ isDiscarded }) => isDiscarded), mark].slice(-MOST_DISCARDED)
    return [...marks, ...without(list, mark).filter(({ isDiscarded }) => !isDiscarded)]
  })
}
