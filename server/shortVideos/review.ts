import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { tell } from '../push/tell'
import { shortVideos } from './store'
import type { StoredVideo } from './types'

const REVIEW_TAKES = 10_000
const TITLE_REFUSED = '标题含有违规内容，请修改后重新提交'

/** The latest submission of each video: the review of an earlier one decides nothing. */
const submissions = piece(() => new Map<number, object>())

const decide = (world: World, video: StoredVideo, status: 1 | -1, reason = '视频内容不符合平台规范') => {
  submissions(world).delete(video.id)
  Object.assign(video, { status, reason: status === 1 ? '' : reason })
  const { id, title, merchantCode } = video
  const kind = status === 1 ? 'videoAgree' : 'videoDisAgree'
  const details = { named: title && `「${title}」` }
  tell(
    world,
    findEnterprise(world, merchantCode).userId,
    kind,
    { id, title, reason: video.reason },
    { details },
  )
}

/** Sends a video to the review, which ends by itself. */
export const submit = (world: World, video: StoredVideo): void => {
  const submission = {}
  submissions(world).set(video.id, submission)
  const review = () => {
    if (submissions(world).get(video.id) !== submission) return
    if (video.isDraft || !shortVideos(world).includes(video)) return
    decide(world, video, video.title.includes('违规') ? -1 : 1, TITLE_REFUSED)
  }
  world.after(REVIEW_TAKES, review, 'video')
}

export const shortVideoControls: Record<string, Control> = {
  /** {id, status, reason?} */
  videoReview({ id, status, reason }, world) {
    if (status !== 1 && status !== -1) refuse('status is 1 or -1')
    const video = shortVideos(world).find(one => one.id === Number(id) && !one.isDraft)
    decide(world, video ?? refuse(`${id} is no submitted video`), status, reason)
  },
}
