import { CameraView } from 'expo-camera'
import Camera from 'lucide-react-native/icons/camera'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import { createRef } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { album } from '../../../core/native/album'
import { capturedFile } from '../../../core/native/capturedFile'
import { allowed, testStoragePermissions } from '../../../core/permissionPrompt'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'

export interface CameraParams {
  /** Receives the photo that the user accepts, just before the screen closes. */
  successfulCallback?: (photo: { path: string }) => void
  type?: string
}

interface State {
  /** The photo that is being looked at. */
  imagePath: string | null
  cameraType: 'back' | 'front'
  hasCamera: boolean
}

/** Photographs a printed card. */
export default class CameraPicturesImageView extends BaseScreen<CameraParams, State> {
  state: State = { imagePath: null, cameraType: 'back', hasCamera: false }
  private camera = createRef<CameraView>()

  async componentDidMount() {
    this.setState({ hasCamera: await allowed(['camera']) })
  }

  private takePicture = async () => {
    if (!(await testStoragePermissions())) return
    try {
      const { uri } = await this.camera.current!.takePictureAsync({ quality: 0.8 })
      const imagePath = await capturedFile(uri)
      this.setState({ imagePath })
      // The photo can be used also when the album does not take it.
      album.save(imagePath, `card_${Date.now()}.jpg`).catch(() => undefined)
    } catch {
      toast('拍照失败')
    }
  }

  private aremake = () => (this.state.imagePath ? this.setState({ imagePath: null }) : this.exitView())

  private switchCamera = () =>
    this.setState({ cameraType: this.state.cameraType === 'back' ? 'front' : 'back' })

  private usePictures = () => {
    const { successfulCallback } = this.params
    if (!successfulCallback || !this.state.imagePath) return
    successfulCallback({ path: this.state.imagePath })
    this.exitView()
  }

  renderContentView() {
    const { imagePath, cameraType, hasCamera } = this.state
    return (
      <View style={styles.page}>
        <StatusBarView isWhite />
        <View style={styles.page}>
          {hasCamera && (
            <CameraView
              key={cameraType}
              ref={this.camera}
              facing={cameraType}
              pictureSize="1280x720"
              style={StyleSheet.absoluteFill}
            />
          )}
          <Pressable accessible={false} onPress={this.aremake} style={StyleSheet.absoluteFill}>
            {imagePath && <Image source={{ uri: imagePath }} resizeMode="contain" style={styles.page} />}
          </Pressable>
        </View>
        <View style={styles.bar}>
          <Press onPress={this.aremake} style={styles.side}>
            <AppText style={styles.label}>{imagePath ? '重拍' : '取消'}</AppText>
          </Press>
          {!imagePath && (
            <Press accessibilityLabel="拍照" guard={2000} onPress={this.takePicture} style={styles.shutter}>
              <Camera size={w1(30)} color={colors.onMain} />
            </Press>
          )}
          {imagePath ? (
            <Press key="use" onPress={this.usePictures} style={styles.side}>
              <AppText style={styles.label}>使用照片</AppText>
            </Press>
          ) : (
            <Press accessibilityLabel="切换摄像头" onPress={this.switchCamera} style={styles.side}>
              <SwitchCamera size={w1(26)} color={colors.onMain} />
            </Press>
          )}
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000000' },
  bar: { height: w1(120), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { width: w1(110), alignItems: 'center', paddingVertical: w1(16) },
  shutter: { padding: w1(16), borderWidth: 3, borderColor: colors.onMain, borderRadius: radius.pill },
  label: { ...type.label, color: colors.onMain },
})
