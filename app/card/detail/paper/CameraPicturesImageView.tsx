import type { CameraView } from 'expo-camera'
import Camera from 'lucide-react-native/icons/camera'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import { useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useAppState, useMount } from '../../../core/hooks/lifetime'
import { useReply } from '../../../core/hooks/useReply'
import { useScreen } from '../../../core/hooks/useScreen'
import { album } from '../../../core/native/album'
import { capturedFile } from '../../../core/native/capturedFile'
import { permissions } from '../../../core/native/permissions'
import { PhoneCamera } from '../../../core/native/phoneCamera'
import { allowed, testStoragePermissions } from '../../../core/permissionPrompt'
import { toast } from '../../../core/toast'

/** Photographs a printed card. Answers the path of the photo that the user accepts. */
export default function CameraPicturesImageView() {
  const { exitView } = useScreen()
  const reply = useReply<'CameraPicturesImageView'>()
  const camera = useRef<CameraView>(null)
  /** The photo on show, which the user has yet to accept. */
  const [imagePath, setImagePath] = useState<string | null>(null)
  const [facing, setFacing] = useState<'back' | 'front'>('back')
  /** Null until the user has been asked. */
  const [hasCamera, setHasCamera] = useState<boolean | null>(null)
  useMount(async () => setHasCamera(await allowed(['camera'])))
  // The user may have allowed the camera in the settings.
  useAppState('active', async () => {
    if (hasCamera === false && (await permissions.mayUseCamera())) setHasCamera(true)
  })

  const takePicture = async () => {
    if (!(await testStoragePermissions())) return
    try {
      const path = await capturedFile(camera.current!, 80, false)
      setImagePath(path)
      // The photo can be used even if it cannot be saved to the album.
      album.save(path, `card_${Date.now()}.jpg`).catch(() => undefined)
    } catch {
      toast('拍照失败')
    }
  }

  const goBack = () => (imagePath ? setImagePath(null) : exitView())

  return (
    <View style={styles.page}>
      <StatusBarView isWhite />
      <View style={styles.page}>
        {hasCamera && (
          <PhoneCamera
            ref={camera}
            facing={facing}
            // `expo-camera` prefers pictures of 4:3: for 1280x720 many phones would take one of 640x480.
            pictureSize="1440x1080"
            onMountError={() => setHasCamera(false)}
          />
        )}
        {hasCamera === false && !imagePath && (
          <AppText style={styles.notice}>{'无法打开相机，\n请在应用设置中允许后返回'}</AppText>
        )}
        <Pressable accessible={false} tabIndex={-1} onPress={goBack} style={StyleSheet.absoluteFill}>
          {imagePath && <Image source={{ uri: imagePath }} resizeMode="contain" style={styles.page} />}
        </Pressable>
      </View>
      <View style={styles.bar}>
        <Press onPress={goBack} style={styles.side}>
          <AppText style={styles.label}>{imagePath ? '重拍' : '取消'}</AppText>
        </Press>
        {!imagePath && (
          <Press accessibilityLabel="拍照" guard={2000} onPress={takePicture} style={styles.shutter}>
            <Camera size={w1(30)} color={colors.onMain} />
          </Press>
        )}
        {imagePath ? (
          <Press key="use" onPress={() => reply(imagePath)} style={styles.side}>
            <AppText style={styles.label}>使用照片</AppText>
          </Press>
        ) : (
          <Press
            accessibilityLabel="切换摄像头"
            onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
            style={styles.side}
          >
            <SwitchCamera size={w1(26)} color={colors.onMain} />
          </Press>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  bar: { height: w1(120), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: w1(110), alignItems: 'center', paddingVertical: w1(16) },
  shutter: { padding: w1(16), borderWidth: 3, borderColor: colors.onMain, borderRadius: radius.pill },
  label: { ...type.label, color: colors.onMain },
  notice: {
    ...type.body,
    marginTop: 'auto',
    marginBottom: 'auto',
    textAlign: 'center',
    color: colors.onMain,
  },
})
