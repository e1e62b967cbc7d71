import CalendarClock from 'lucide-react-native/icons/calendar-clock'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { LiveGoodsHeader, LiveGoodsItem } from '../goods/goodsViews'
import { openWithGoods, withGoods } from '../goods/openGoods'
import { RoomGoodsList } from '../goods/RoomGoodsList'
import type { Panel, RoomState } from '../room/LiveRoom'
import { look, roomColors } from '../room/look'
import { InputPill, RoomButton } from '../room/RoomButton'
import { RoomSheet } from '../room/RoomSheet'
import { useStage } from '../room/stage'

interface BarProps {
  isPushing: boolean
  onStart: () => void
  onPrecasts: () => void
  onLibrary: () => void
  openPanel: (panel: Panel) => void
}

function Slot({ children }: { children: ReactNode }) {
  return <View style={look.fill}>{children}</View>
}

export function HostBottomBar({ isPushing, onStart, onPrecasts, onLibrary, openPanel }: BarProps) {
  const { isLandscape } = useStage()
  const captioned = !isLandscape
  const centre = (
    <RoomButton
      icon={isPushing ? Pause : Play}
      label={isPushing ? '暂停直播' : '开始直播'}
      size={isLandscape ? 40 : 58}
      ground={colors.price}
      onPress={onStart}
    />
  )
  const goods = (
    <RoomButton captioned={captioned} icon={ShoppingBag} label="商品" data="goods" onPress={openPanel} />
  )
  const chat = (
    <RoomButton captioned={captioned} icon={MessageCircle} label="聊天室" data="chat" onPress={openPanel} />
  )
  const files = <RoomButton captioned={captioned} icon={FolderOpen} label="资料库" onPress={onLibrary} />
  return isLandscape ? (
    <>
      {centre}
      <InputPill onPress={() => openPanel('input')} />
      {chat}
      {goods}
      {files}
      <RoomButton icon={Ellipsis} label="更多" data="more" onPress={openPanel} />
    </>
  ) : (
    <>
      <Slot>
        <RoomButton captioned icon={CalendarClock} label="预播管理" onPress={onPrecasts} />
      </Slot>
      <Slot>{goods}</Slot>
      <Slot>{centre}</Slot>
      <Slot>{chat}</Slot>
      <Slot>{files}</Slot>
    </>
  )
}

/** A text in the middle of the video that says why the host is not on air. */
export function PushNotice({ text }: { text: string }) {
  return (
    <View style={[StyleSheet.absoluteFill, look.centre, styles.untouchable]}>
      <AppText style={[look.body, styles.notice]}>{text}</AppText>
    </View>
  )
}

export function ExitView({ onExit, onClose }: { onExit: () => void; onClose: () => void }) {
  return (
    <RoomSheet dark title="确定要关闭直播间吗？" onClose={onClose}>
      <View style={styles.choices}>
        <BigButton type="middle" label="再播一会" backgroundColor={roomColors.raised} onPress={onClose} />
        <BigButton type="middle" label="确定关闭" backgroundColor={colors.price} onPress={onExit} />
      </View>
    </RoomSheet>
  )
}

interface GoodsProps {
  code: string
  pushed: RoomState['pushedGoods']
  onPress: (goods: GoodsEvent) => void
  onSend: (goods: GoodsEvent) => void
  onPush: (goods: GoodsEvent) => void
  onWithdraw: () => void
  onClose: () => void
}

export function HostGoodsPanel({ code, pushed, onPress, onSend, onPush, onWithdraw, onClose }: GoodsProps) {
  return (
    <RoomSheet title={pushed ? '首页展示' : '全部商品'} part={0.7} onClose={onClose}>
      {pushed && (
        <LiveGoodsHeader
          data={pushed}
          onPress={() => openWithGoods(pushed.code, onPress)}
          onSend={() => withGoods(pushed.code, onSend)}
          onWithdraw={onWithdraw}
        />
      )}
      <RoomGoodsList
        code={code}
        renderItem={goods => <LiveGoodsItem data={goods} onPress={onPress} onSend={onSend} onPush={onPush} />}
      />
      <AppText style={styles.footnote}>该列表只显示名片商城商品</AppText>
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  notice: {
    paddingVertical: w1(8),
    paddingHorizontal: w1(16),
    borderRadius: radius.pill,
    backgroundColor: roomColors.veil,
  },
  choices: { flexDirection: 'row', justifyContent: 'space-evenly', paddingBottom: w1(8) },
  footnote: { ...type.note, color: colors.hint, textAlign: 'center', padding: w1(8) },
})
