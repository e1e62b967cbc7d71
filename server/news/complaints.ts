import { complaintCalls } from '../../app/core/calls/news'
import type { Time } from '../../app/core/types/basics'
import { answers } from '../core/answers'
import type { Control } from '../core/control'
import { once } from '../core/once'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { tell } from '../push/tell'

const HANDLING_TIME = 30_000

interface Complaint {
  userId: string
  code: string
  complaintType: string
  reason: string
  content: string
  pictures: string[]
  createdTime: Time
}

const complaints = piece(() => [] as Complaint[])

export const complaintEndpoints = answers(complaintCalls, {
  complaintAdd: once(
    complaints,
    ({ code, complaintType = '', reason = '', content = '', pictures }, { world, user }) => {
      const attached = listIn(pictures) ?? []
      if (!reason) refuse('请选择投诉原因')
      if (attached.length > 3) refuse('最多上传3张图片')
      const accused = findEnterprise(world, code)
      complaints(world).push({
        userId: user.id,
        code: accused.code,
        complaintType,
        reason,
        content,
        pictures: attached,
        createdTime: world.now(),
      })
      const text = `您对${accused.name}的投诉已处理，感谢您的监督。`
      const answer = () => tell(world, user.id, 'feedbackReply', { text }, { title: '投诉已处理' })
      world.after(HANDLING_TIME, answer, 'complaint')
      return null
    },
  ),
})

export const complaintControls: Record<string, Control> = {
  complaints: (_, world) => complaints(world),
}
