import Captions from 'lucide-react-native/icons/captions'
import CaptionsOff from 'lucide-react-native/icons/captions-off'
import Maximize from 'lucide-react-native/icons/maximize'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Minimize from 'lucide-react-native/icons/minimize'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import { colors } from '../../component/theme'
import type { Panel } from '../room/LiveRoom'
import { InputPill, RoomButton } from '../room/RoomButton'
import { useStage } from '../room/stage'
import { LiveGiftButton } from './LiveGiftButton'

interface Props {
  hasBarrage: boolean
  onBarrage: (isOn: boolean) => void
  onTurn: () => void
  onGoods: () => void
  openPanel: (panel: Panel) => void
}

export function AudienceBottomBar({ hasBarrage, onBarrage, onTurn, onGoods, openPanel }: Props) {
  const { isLandscape } = useStage()
  return (
    <>
      <RoomButton icon={ShoppingBag} label="商品" ground={colors.warning} onPress={onGoods} />
      <InputPill onPress={() => openPanel('input')} />
      <RoomButton icon={MessageCircle} label="聊天室" data="chat" onPress={openPanel} />
      <LiveGiftButton onPress={() => openPanel('gift')} />
      <RoomButton
        icon={hasBarrage ? Captions : CaptionsOff}
        label={hasBarrage ? '关闭弹幕' : '打开弹幕'}
        data={!hasBarrage}
        onPress={onBarrage}
      />
      <RoomButton
        icon={isLandscape ? Minimize : Maximize}
        label={isLandscape ? '退出全屏' : '全屏'}
        onPress={onTurn}
      />
    </>
  )
}
