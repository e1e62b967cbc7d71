import PlusIcon from 'lucide-react-native/icons/circle-plus'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { CardSample } from './CardSample'
import { MediaThumb } from './MediaThumb'
import { useCardPhoto } from './useCardPhoto'

interface SlotProps {
  label: string
  isFront: boolean
  address: string
  width: number
  onChange: (address: string) => void
}

const GAP = w1(12)
/** Aspect ratio of an identity card. */
const HEIGHT_PER_WIDTH = 96 / 164

function PhotoSlot({ label, isFront, address, width, onChange }: SlotProps) {
  const height = Math.round(width * HEIGHT_PER_WIDTH)
  const { percent, take } = useCardPhoto(isFront, onChange)
  return (
    <View style={[styles.slot, { width }]}>
      {address ? (
        <MediaThumb
          source={{ uri: address }}
          width={width}
          height={height}
          borderWidth={0}
          borderRadius={radius.control}
          showDelete
          onSave={() => onChange('')}
          onSaves={() => onChange('')}
        />
      ) : (
        <Press onPress={percent === null ? take : null} guard={2000} accessibilityLabel={label}>
          <CardSample isFront={isFront} width={width} height={height} />
          <View style={styles.face}>
            {percent === null ? (
              <PlusIcon size={w1(40)} color={colors.main} strokeWidth={1.2} fill={colors.onMainMuted} />
            ) : (
              <AppText style={styles.percent}>{`${percent}%`}</AppText>
            )}
          </View>
        </Press>
      )}
      <AppText style={styles.label}>{label}</AppText>
    </View>
  )
}

export type PhotoReport = { idcard_front: string } | { idcard_back: string }

interface Props {
  idcard_front: string
  idcard_back: string
  portraitFirst?: boolean
  /** Width of both photos together. */
  width?: number
  /** Called with the new address of a side, or with "" when its photo was removed. */
  onSetStateFunc: (report: PhotoReport) => void
}

/** The photos of both sides of an identity card. */
export function IdCardPhotoPair({
  idcard_front,
  idcard_back,
  portraitFirst,
  width = w1(340),
  onSetStateFunc,
}: Props) {
  const photoWidth = (width - GAP) / 2
  return (
    <View style={[styles.pair, portraitFirst && styles.reversed]}>
      <PhotoSlot
        label="正面照(国徽面)"
        isFront
        width={photoWidth}
        address={idcard_front}
        onChange={address => onSetStateFunc({ idcard_front: address })}
      />
      <PhotoSlot
        label="反面照(人像面)"
        isFront={false}
        width={photoWidth}
        address={idcard_back}
        onChange={address => onSetStateFunc({ idcard_back: address })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', justifyContent: 'center', gap: GAP, paddingBottom: w1(8) },
  reversed: { flexDirection: 'row-reverse' },
  slot: { gap: w1(8) },
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  percent: { ...type.title, color: colors.main },
  label: { ...type.note, color: colors.muted, textAlign: 'center' },
})
