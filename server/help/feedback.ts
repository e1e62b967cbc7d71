import { DAY } from '../../app/core/utils/dates'
import { type FeedbackRecord, feedbackCalls } from '../../app/notice/feedback/calls'
import { answers } from '../core/answers'
import type { Control } from '../core/control'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { table } from '../core/table'
import { piece, type World } from '../core/world'
import { tell } from '../push/tell'

const REPLY_TIME = 30_000
const USUAL_REPLY = '感谢您的反馈，我们已转交相关同事处理。如需尽快解决，请在客服中心联系客服。'

const TYPES = ['功能异常', '体验问题', '功能建议', '其他问题'].map((typeName, i) => ({ id: i + 1, typeName }))

interface StoredFeedback extends FeedbackRecord {
  userId: string
  screenshots?: string[]
  phone?: string
}

const demoRows = table(
  ['typeName', 'result', 'content', 'reply'] as const,
  `
  功能异常 | 1 | 修改收货地址后，确认订单页还是旧地址。 | 问题已经修复，请更新到最新版本。
  体验问题 | 0 | 找不到已经用过的优惠券。 | 在「我的」打开优惠券，切换到已使用即可看到。
  功能建议 | 0 | 希望收藏的商品降价时能提醒我。 |
`,
)

/** The oldest first. */
export const feedbacks = piece((world): StoredFeedback[] =>
  demoRows.map(({ reply, ...row }, place) => ({
    ...row,
    id: String(place + 1),
    userId: '1001',
    replyContent: reply || undefined,
    createTime: world.now() - (9 - 4 * place) * DAY,
  })),
)

const answer = (world: World, feedback: StoredFeedback, text: string, solved = false) => {
  feedback.replyContent = text
  feedback.result = solved ? '1' : '0'
  tell(world, feedback.userId, 'feedbackReply', { text })
}

export const feedbackEndpoints = answers(feedbackCalls, {
  feedbackTypes: () => TYPES,

  post_back_add: once(feedbacks, ({ content = '', feedTypeId, url, phone }, { world, user }) => {
    const { typeName } = TYPES.find(({ id }) => String(id) === feedTypeId) ?? refuse('请选择反馈类型')
    const screenshots = listIn(url) ?? []
    if (!content.trim()) refuse('请输入反馈内容')
    if (content.length > 120 || screenshots.length > 3) refuse('反馈最多120字、3张截图')
    const all = feedbacks(world)
    const feedback: StoredFeedback = {
      id: String(all.length + 1),
      userId: user.id,
      content,
      typeName,
      screenshots,
      phone,
      createTime: world.now(),
      result: '0',
    }
    all.push(feedback)
    const answerUnattended = () => {
      if (!feedback.replyContent) answer(world, feedback, USUAL_REPLY)
    }
    world.after(REPLY_TIME, answerUnattended, 'feedback')
    return null
  }),

  feedbackPage(paging, { world, user }) {
    const own = feedbacks(world).filter(one => one.userId === user.id)
    return pageOf(own.reverse(), paging)
  },
})

export const feedbackControls: Record<string, Control> = {
  /** {id, text, solved?} */
  feedbackReply({ id, text, solved }, world) {
    const feedback = feedbacks(world).find(one => one.id === String(id)) ?? refuse(`${id} is no feedback`)
    answer(world, feedback, text, solved)
  },
}
