import ThumbsUp from 'lucide-react-native/icons/thumbs-up'
import { Component } from 'react'
import { colors } from '../../../component/theme'
import { newsCalls } from '../../../core/calls/news'
import { listen } from '../../../core/events'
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

/** A like, which cannot be taken back. */
export class NewsLikeButton extends Component<Props, { isLike: boolean; num: number }> {
  state = { isLike: Boolean(this.props.isLike), num: this.props.num ?? 0 }
  private stopListening?: () => void

  componentDidMount() {
    this.stopListening = listen('onLoginSuccess', this.check)
  }

  componentDidUpdate(before: Props) {
    const { relationId, isLike = false, num = 0 } = this.props
    const isOther = relationId !== before.relationId
    if (isOther || this.props.isLike !== before.isLike) this.setState({ isLike })
    if (isOther || this.props.num !== before.num) this.setState({ num })
  }

  componentWillUnmount() {
    this.stopListening?.()
  }

  click = async () => {
    if (this.state.isLike) return
    const { relationId, type: kind, callback } = this.props
    const { success } = await MerchantLike(relationId, kind)
    if (!success) return
    if (relationId === this.props.relationId) this.setState(({ num }) => ({ isLike: true, num: num + 1 }))
    callback?.(true)
  }

  private check = async () => {
    if (!d.user) return
    const { relationId, type: kind } = this.props
    const { success, data } = await MerchantLikeCheck(relationId, kind)
    if (success && relationId === this.props.relationId) this.setState({ isLike: data.like, num: data.count })
  }

  render() {
    const { isLike, num } = this.state
    return (
      <NewsBarAction
        icon={ThumbsUp}
        label={String(num)}
        color={isLike ? colors.main : undefined}
        onPress={isLike ? undefined : this.click}
      />
    )
  }
}
