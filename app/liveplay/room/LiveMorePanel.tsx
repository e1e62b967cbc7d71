import type { LucideIcon } from 'lucide-react-native'
import Clapperboard from 'lucide-react-native/icons/clapperboard'
import Gauge from 'lucide-react-native/icons/gauge'
import Link from 'lucide-react-native/icons/link'
import RotateCwSquare from 'lucide-react-native/icons/rotate-cw-square'
import Settings from 'lucide-react-native/icons/settings'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import Sparkles from 'lucide-react-native/icons/sparkles'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import Wallet from 'lucide-react-native/icons/wallet'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { cellWidth, w1 } from '../../component/screenScale'
import { roomColors } from './look'
import { RoomButton } from './RoomButton'
import { RoomSheet } from './RoomSheet'

export interface MoreItem {
  image: LucideIcon
  type: string
  title: string
}

const HOST_ITEMS: MoreItem[] = [
  { image: Clapperboard, type: 'audio', title: '录播管理' },
  { image: Sparkles, type: 'skin', title: '美颜' },
  { image: RotateCwSquare, type: 'rotating', title: '横竖屏' },
  { image: ShieldCheck, type: 'permissions', title: '权限管理' },
  { image: Wallet, type: 'wallet', title: '账户' },
  { image: Gauge, type: 'clear', title: '清晰度' },
  { image: Link, type: 'connection', title: '推流链接' },
  { image: Settings, type: 'set', title: '设置' },
]
const CLARITY = { image: Gauge, type: 'clarity', title: '清晰度' }
const REPORT = { image: TriangleAlert, type: 'report', title: '投诉' }

interface Props {
  isHost?: boolean
  /** True while a recording plays: then the quality cannot be chosen. */
  isRecording?: boolean
  onChoose: (item: MoreItem) => void
  onClose: () => void
}

/** The menu "更多" of a live room. */
export function LiveMorePanel({ isHost, isRecording, onChoose, onClose }: Props) {
  const [items] = useState(isHost ? HOST_ITEMS : isRecording ? [REPORT] : [CLARITY, REPORT])
  return (
    <RoomSheet dark title="更多" onClose={onClose}>
      <View style={styles.grid}>
        {items.map(item => (
          <View key={item.type} style={styles.cell}>
            <RoomButton
              captioned
              icon={item.image}
              label={item.title}
              size={46}
              ground={roomColors.raised}
              data={item}
              onPress={onChoose}
            />
          </View>
        ))}
      </View>
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: w1(8) },
  cell: { width: cellWidth(5), height: w1(100), justifyContent: 'center' },
})
