import { FormPage } from '../../../component/form/FormPage'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { link_howToPlay } from '../../../core/appConstants'
import { useScreen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { HelpButton } from './HelpButton'
import { PlayTypeCard } from './PlayTypeCard'
import {
  BARRED_TEXT,
  isBarred,
  type PlayChooserParams,
  PUBLISHED_PLAYS,
  type PublishedPlay,
} from './playTypes'

interface Props extends PlayChooserParams {
  /** Refuses the play types that the user's enterprise may not use. */
  hasGate?: boolean
  privateBadge?: string
}

/** Asks for the play type of new goods, and stays open under the form that its opener then opens. */
export function PlayChooser({ type: family, onChosen, hasGate, privateBadge }: Props) {
  const { key } = useScreen()
  const isVirtual = family === 'virtualGood'

  const choose = (play: PublishedPlay) => {
    if (hasGate && isBarred(play, d.user)) return toast(BARRED_TEXT)
    onChosen?.(play, isVirtual ? 'VirtualProduct' : 'EntityProduct', key)
  }

  return (
    <FormPage
      title={isVirtual ? '虚拟商品玩法' : '实体商品玩法'}
      back
      right={<HelpButton title="产品玩法说明" url={link_howToPlay} />}
    >
      {isVirtual && (
        <AppText style={[type.note, { color: colors.muted }]}>
          定金、游戏币、话费、课程培训、电影票、优惠券等
        </AppText>
      )}
      {PUBLISHED_PLAYS.map(play => (
        <PlayTypeCard key={play} play={play} family={family} privateBadge={privateBadge} onPress={choose} />
      ))}
    </FormPage>
  )
}
