import type { CameraView } from 'expo-camera'
import CameraIcon from 'lucide-react-native/icons/camera'
import AlbumIcon from 'lucide-react-native/icons/image'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppState } from '../../core/hooks/lifetime'
import { capturedFile } from '../../core/native/capturedFile'
import { permissions } from '../../core/native/permissions'
import { PhoneCamera } from '../../core/native/phoneCamera'
import { reportError } from '../../core/reportError'
import { toast } from '../../core/toast'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { FrameCorners } from './FrameCorners'
import { imagePicker } from './imagePicker'

/** `ground` shows while the camera starts, `band` lies around its frame. */
const cameraColors = { ground: '#1C1F24', band: '#8F8F8F60', warning: '#F60B15' }

const STARTING = '相机正在启动，请稍后再拍'
const MISSING = '无法打开相机，请从相册选择'

interface Props {
  /** Tells what to hold into the frame. */
  hint: string
  warning?: string
  /** Receives the path of the picture. */
  onPress: (path: string) => void
}

/** A camera with a frame for a card. A picture from the album can be taken too. */
export function FramedCamera({ hint, warning, onPress }: Props) {
  const camera = useRef<CameraView>(null)
  const [state, setState] = useState<'starting' | 'ready' | 'missing'>('starting')
  const [starts, setStarts] = useState(0)
  // The user may have allowed the camera in the settings. A camera that was refused does not start by itself.
  useAppState('active', async () => {
    if (state !== 'missing' || !(await permissions.mayUseCamera())) return
    setState('starting')
    setStarts(now => now + 1)
  })

  const capture = async () => {
    if (state !== 'ready') return toast(state === 'missing' ? MISSING : STARTING)
    try {
      onPress(await capturedFile(camera.current!, 90, true))
    } catch (error) {
      // A browser's camera counts as ready a moment before its first picture.
      if ((error as { code?: string }).code === 'ERR_CAMERA_NOT_READY') return toast(STARTING)
      toast('拍照失败')
      reportError('taking a picture', error)
    }
  }

  const choose = () =>
    imagePicker.showImagePicker({ quality: 90 }, (_, items) => {
      if (items) onPress(items[0].uri)
    })

  return (
    <View style={styles.page}>
      <View style={styles.view}>
        <PhoneCamera
          key={starts}
          ref={camera}
          facing="back"
          // A browser reports a missing camera as ready too.
          onCameraReady={() => setState(now => (now === 'missing' ? now : 'ready'))}
          onMountError={() => setState('missing')}
        />
        <View style={styles.band} />
        <View style={styles.middle}>
          <View style={styles.band} />
          <View style={styles.frame}>
            <FrameCorners />
            {state === 'missing' && <AppText style={styles.dark}>{MISSING}</AppText>}
          </View>
          <View style={styles.band} />
        </View>
        <View style={styles.band} />
      </View>
      <View style={styles.foot}>
        <AppText style={styles.hint}>{hint}</AppText>
        {Boolean(warning) && <AppText style={styles.warning}>{warning}</AppText>}
        <View style={styles.buttons}>
          <Press onPress={choose} guard={2000} style={styles.album}>
            <AlbumIcon size={w1(24)} color={colors.text} strokeWidth={1.6} />
            <AppText style={styles.albumLabel}>相册</AppText>
          </Press>
          <Press onPress={capture} guard={2000} accessibilityLabel="拍照" style={styles.shutter}>
            <CameraIcon size={w1(26)} color={colors.onMain} strokeWidth={1.8} />
          </Press>
          <View style={styles.album} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  view: { flex: 3, backgroundColor: cameraColors.ground },
  band: { flex: 1, backgroundColor: cameraColors.band },
  middle: { flexDirection: 'row', height: w1(202) },
  frame: { width: w1(346), alignItems: 'center', justifyContent: 'center' },
  dark: { ...type.body, color: colors.onMain },
  foot: { flex: 2, alignItems: 'center', paddingTop: w1(24) },
  hint: { ...type.label, color: colors.title },
  warning: { ...type.body, color: cameraColors.warning, marginTop: w1(6) },
  buttons: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(48) },
  album: { width: w1(48), alignItems: 'center', gap: w1(4) },
  albumLabel: { ...type.note, color: colors.text },
  shutter: {
    width: w1(60),
    height: w1(60),
    borderRadius: w1(30),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.main,
  },
})
