import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ArrowIcon } from '../../component/icons'
import { w } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors } from '../../component/theme'
import { capture } from '../../core/native/capture'
import { testStoragePermissions } from '../../core/permissionPrompt'
import { PHOTO, storeView } from '../../core/share/viewPictures'
import { LONG, toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { InvitationPicture } from './InvitationPicture'
import { PictureShareSheet } from './PictureShareSheet'

export interface MineQrcodePictureParams {
  /** Address of the code's picture. */
  image?: string | null
  operate?: 'save' | 'share'
}

interface State {
  status: 'loading' | 'content'
  /** File of the captured picture. */
  file: string
  isSharing: boolean
}

/** Before each try: what the picture shows has to load first. */
const PAUSE = 1000
const TRIES = 2

/** The user's code as a picture for others, which is saved or shared as soon as it shows. */
export default class MineQrcodePicture extends BaseScreen<MineQrcodePictureParams, State> {
  state: State = { status: 'content', file: '', isSharing: false }
  private picture = createRef<View>()
  private tries = 0

  componentDidMount() {
    const { operate } = this.params
    if (operate === 'save') this.begin(this.save)
    if (operate === 'share') this.begin(this.share)
  }

  private begin(work: () => void) {
    this.setState({ status: 'loading' })
    this.after(PAUSE, work)
  }

  private save = async () => {
    if (!(await testStoragePermissions())) return this.setState({ status: 'content' })
    await this.attempt(this.save, '保存失败', async () => {
      await storeView(this.picture)
      toast('二维码图片成功保存至相册', LONG)
    })
  }

  private share = () =>
    this.attempt(this.share, '分享失败', async () => {
      this.setState({ file: await capture(this.picture, PHOTO), isSharing: true })
    })

  /** What fails is tried once more; then the user is told. */
  private async attempt(again: () => void, failure: string, work: () => Promise<void>) {
    this.tries++
    try {
      await work()
    } catch {
      if (this.tries < TRIES) return void this.after(PAUSE, again)
      toast(failure)
    }
    this.setState({ status: 'content' })
  }

  private toggle = () => this.setState(({ isSharing }) => ({ isSharing: !isSharing }))

  private content = () => (
    <View style={styles.fill}>
      <Press accessibilityRole="none" activeOpacity={1} onPress={this.toggle} style={styles.fill}>
        <InvitationPicture image={this.params.image} view={this.picture} />
      </Press>
      <Press onPress={this.exitView} accessibilityLabel="返回" style={styles.back}>
        <ArrowIcon width={w(36)} height={w(64)} stroke={colors.onMain} />
      </Press>
    </View>
  )

  renderContentView() {
    const { status, file, isSharing } = this.state
    return (
      <>
        <MultiStateView status={status} renderContentView={this.content} />
        <PictureShareSheet
          file={file}
          visible={isSharing && Boolean(file)}
          onClose={() => this.setState({ isSharing: false })}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  back: {
    position: 'absolute',
    top: 30,
    left: 30,
    width: w(96),
    height: w(96),
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
})
