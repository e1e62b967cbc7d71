import { StyleSheet, View } from 'react-native'
import { AppLogo } from '../../component/graphics/AppLogo'
import { NetImage } from '../../component/media/NetImage'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

const LOGO = 40

interface Props {
  /** Address of the code's picture. */
  image?: string | null
  size: number
}

/** The user's invitation code with the client's mark in its middle, or what stands there without one. */
export function InvitationCode({ image, size }: Props) {
  return (
    <View style={[styles.ground, { width: size, height: size }]}>
      {image ? (
        <>
          <NetImage source={image} width={size} height={size} />
          <View style={styles.mark}>
            <AppLogo size={LOGO - 4} />
          </View>
        </>
      ) : (
        <AppText numberOfLines={1} style={styles.missing}>
          二维码未加载
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  mark: {
    position: 'absolute',
    width: LOGO,
    height: LOGO,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.surface,
  },
  missing: { fontSize: 16, color: colors.hint },
})
