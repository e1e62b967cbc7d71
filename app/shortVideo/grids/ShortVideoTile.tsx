import Play from 'lucide-react-native/icons/play'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius, type } from '../../component/theme'
import { getDataFormJson, getPlayVolumeString } from '../../core/mediaContentUtils'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { darkColors } from '../look'
import { TickMark } from '../TickMark'

export const TILE = { width: w1(112), height: w1(168) }

const REVIEW: Record<number, string> = { 0: '审核中', [-1]: '审核不通过' }

interface Props {
  data: ShortVideoRecord
  index?: number
  onPress: (data: ShortVideoRecord, index: number) => void
}

function Tile({ data, index = 0, onPress, children }: Props & { children: ReactNode }) {
  return (
    <Press
      testID={`tile-${data.id}`}
      guard={300}
      activeOpacity={0.9}
      onPress={() => onPress(data, index)}
      style={TILE}
    >
      <NetImage {...TILE} source={{ uri: getDataFormJson(data).videoImg }} borderRadius={radius.card} />
      {children}
    </Press>
  )
}

/** The cover of a video with the state of its review, or else how often it was played. */
export function ShortVideoTile(props: Props) {
  const { status, playVolume } = props.data
  return (
    <Tile {...props}>
      <View style={[styles.corner, styles.badge]}>
        {!REVIEW[status] && <Play size={w1(10)} color={darkColors.text} fill={darkColors.text} />}
        <AppText style={styles.text}>{REVIEW[status] ?? getPlayVolumeString(playVolume)}</AppText>
      </View>
    </Tile>
  )
}

export function DraftTile({ isEdit, isSelect, ...tile }: Props & { isEdit?: boolean; isSelect?: boolean }) {
  return (
    <Tile {...tile}>
      {isEdit && (
        <View style={styles.corner}>
          <TickMark isTicked={isSelect} />
        </View>
      )}
    </Tile>
  )
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', left: w1(6), bottom: w1(6) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderRadius: radius.pill,
    backgroundColor: darkColors.veil,
  },
  text: { ...type.note, color: darkColors.text },
})
