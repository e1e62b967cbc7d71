import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ImageSlot } from '../../component/media/ImageSlot'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'

interface Props {
  authorization: string
  onChange: (address: string) => void
}

const showTemplate = () => openView('LicenseTemplate')

/** The picture of the letter that authorises somebody to collect money, with a way to its template. */
export function AuthorizationUploadPanel({ authorization, onChange }: Props) {
  return (
    <View style={styles.panel}>
      <View>
        <ImageSlot address={authorization} label="上传授权委托书" onChange={onChange} />
        <Press onPress={showTemplate} hitSlop={w1(8)} style={styles.tag}>
          <AppText style={styles.label}>示例模板</AppText>
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    paddingTop: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  tag: {
    position: 'absolute',
    top: w1(8),
    left: w1(8),
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderRadius: 9,
    backgroundColor: colors.hint,
  },
  label: { ...type.tiny, color: colors.onMain },
})
