import ThumbsUp from 'lucide-react-native/icons/thumbs-up'
import { useState } from 'react'
import { colors } from '../../../component/theme'
import { newsCalls } from '../../../core/calls/news'
import { useListen } from '../../../core/hooks/lifetime'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { NewsBarAction } from './NewsCard'

const { MerchantLike, MerchantLikeCheck } = service(newsCalls)

interface Props {
  relationId: string
  type: string
  isLike?: boolean
  num?: number
  callback?: (isLiked: true) => void
}

/** The button that likes a post. A like cannot be taken back. */
export function NewsLikeButton({ relationId, type: kind, isLike = false, num = 0, callback }: Props) {
  /** The platform's latest answer. It counts only as long as the row shows the same record. */
  const [answer, setAnswer] = useState<{ record: string; isLike: boolean; num: number }>()
  const record = [relationId, isLike, num].join()
  const like = answer?.record === record ? answer : { isLike, num }

  const press = async () => {
    const { success, resultCode } = await MerchantLike(relationId, kind)
    // The answer to the first tap may have been lost.
    if (!success && resultCode !== 'duplicate_error') return
    setAnswer({ record, isLike: true, num: like.num + 1 })
    callback?.(true)
  }

  useListen('onLoginSuccess', async () => {
    if (!d.user) return
    const { success, data } = await MerchantLikeCheck(relationId, kind)
    if (success) setAnswer({ record, isLike: data.like, num: data.count })
  })

  return (
    <NewsBarAction
      icon={ThumbsUp}
      label={String(like.num)}
      color={like.isLike ? colors.main : undefined}
      onPress={like.isLike ? undefined : press}
    />
  )
}
