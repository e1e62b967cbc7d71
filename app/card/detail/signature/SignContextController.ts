import { clerkStatus } from '../../../core/cards/clerkStatus'
import { pagedCache } from '../../../core/pagedCache'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { AlertDialog } from '../../../core/utils/alerts'
import { cardApi, cardService, MESSAGE_TITLE } from '../cardApi'

/** The signature that is being worked on, and the one that it started from. */
export const signContext = { privateContent: '', initPrivateContext: '' }

export const NO_CARD = '未绑定名片，请退出后再试'

/** Whether a text can become a template of the card. If not, a toast says why. */
export const mayBecomeTemplate = (cardId: string | undefined, content: string): cardId is string => {
  if (!cardId) toast(NO_CARD)
  else if (!content) toast('请填写留言信息，再保存模板')
  return Boolean(cardId && content)
}

export const saveSignature = async (
  clerkId: string | undefined,
  content: string,
  type: 'private' | 'public',
): Promise<boolean> => {
  if (!mayBecomeTemplate(clerkId, content)) return false
  try {
    await cardApi.addSignContext({ content, title: content, clerkId, type })
    toast('添加成功')
    return true
  } catch (message) {
    toast(String(message))
    return false
  }
}

export interface SignatureNote {
  /** The share item that holds the signature. */
  noteId: string | null
  content: string
  switchStatus: number
}

/** Turns a text into a share item. After a failure the card is shared without one. */
export const shareSignature = async (
  { data, userId, onNote }: { data: ClerkCard; userId: string; onNote: (note: SignatureNote) => void },
  content: string,
  switchStatus: number,
): Promise<void> => {
  const answer =
    clerkStatus(data).accept && content
      ? await cardService.clerk_share_mine_add({ clerkId: userId, content, title: MESSAGE_TITLE })
      : null
  if (!answer?.success || answer.data) onNote({ noteId: answer?.data ?? null, content, switchStatus })
}

export const keepSignature = (cardId: string, value: string) =>
  pagedCache.set('名片对应的默认模版', { value }, cardId)

/** Decides whether leaving a card loses a signature. */
export class SignContextController {
  readonly clerkData: ClerkCard | null

  constructor({ data }: { data: ClerkCard | null }) {
    this.clerkData = data
  }

  /** True while nothing has changed, in spite of its name, which is part of the agreed interface. */
  isChangedSignContext = (): boolean => signContext.initPrivateContext === signContext.privateContent

  submitClerkNote = (type: 'private' | 'public' = 'private'): Promise<boolean> =>
    saveSignature(this.clerkData?.id, signContext.privateContent, type)

  backHandle(next: () => void): void {
    const keep = async () => {
      if (await this.submitClerkNote()) await keepSignature(this.clerkData!.id, signContext.privateContent)
      next()
    }
    AlertDialog('提示', '是否保留当前编辑', keep, next)
  }
}
