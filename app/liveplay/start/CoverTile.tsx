import { StyleSheet, View } from 'react-native'
import { MediaPickerGrid } from '../../component/media/MediaPickerGrid'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { look } from '../room/look'

const BADGES: Record<number, [text: string, ground: string]> = {
  0: ['审核中', colors.warning],
  2: ['审核未通过', colors.danger],
}

/** The cover of a room or a recording, with the state of its review. A tap chooses another picture. */
export function CoverTile({
  cover,
  auditStatus = 1,
  onChange,
}: {
  cover: string
  auditStatus?: number
  onChange: (cover: string) => void
}) {
  const badge = BADGES[auditStatus] ?? (cover ? ['更换封面', colors.mask] : null)
  return (
    <View style={styles.tile}>
      <MediaPickerGrid
        width={w1(90)}
        height={w1(90)}
        borderRadius={radius.control}
        source={{ uri: cover }}
        textIntro="封面"
        showDelete={false}
        imageWidth={600}
        imageHeight={800}
        miniWidth={300}
        uploadPath="merchant/bgUrl"
        onSave={(_, address) => address && onChange(address)}
      />
      {badge && (
        <View style={[styles.badge, { backgroundColor: badge[1] }]}>
          <AppText style={look.tiny}>{badge[0]}</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { alignSelf: 'flex-start', borderRadius: radius.control, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    padding: w1(2),
    pointerEvents: 'none',
  },
})
