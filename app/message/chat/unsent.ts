/** Messages composed on this phone that have not gone out. They are kept for the next opening of their chat. */
import { unsentKey } from '../../core/messenger/keptKeys'
import { isCurrent, sessionNumber } from '../../core/session'
import { load, save } from '../../core/state'
import type { UnsentMessage } from '../../core/types/im'

let last: Promise<void> = Promise.resolve()

/** Changes the saved list. Changes run one after another, so that none is lost when several messages fail at once. */
const change = (id: string, alter: (list: UnsentMessage[]) => UnsentMessage[]) => {
  const key = unsentKey(id)
  const session = sessionNumber()
  const write = async () => {
    const list = (await load(key)) ?? []
    if (isCurrent(session)) await save(key, alter(list))
  }
  last = last.then(write).catch(() => undefined)
  return last
}

const without = (list: UnsentMessage[], { envelope }: UnsentMessage) =>
  list.filter(one => one.envelope.timestamp !== envelope.timestamp)

export const loadUnsent = async (id: string): Promise<UnsentMessage[]> => {
  await last
  return (await load(unsentKey(id))) ?? []
}

export const keepUnsent = (id: string, message: UnsentMessage): Promise<void> =>
  change(id, list => [
    ...without(list, message),
    { envelope: message.envelope, localFile: message.localFile, refusal: message.refusal },
  ])

export const forgetUnsent = (id: string, message: UnsentMessage): Promise<void> =>
  change(id, list => without(list, message))
