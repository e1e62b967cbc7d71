import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronLeftIcon } from '../../component/icons'
import { w } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { testStoragePermissions } from '../../core/permissionPrompt'
import { pictureOf } from '../../core/share/pictureOf'
import { PHOTO, storeView } from '../../core/share/viewPictures'
import { LONG, toast } from '../../core/toast'
import { InvitationPicture } from './InvitationPicture'
import { PictureShareSheet } from './PictureShareSheet'

export interface MineQrcodePictureParams {
  /** Address of the code's picture. */
  image?: string | null
  operate?: 'save' | 'share'
}

/** Milliseconds before each try: what the picture shows has to load first. */
const PAUSE = 1000
const TRIES = 2

/** The user's code as a picture for others, which is saved or shared as soon as it shows. */
export default function MineQrcodePicture({ image, operate }: MineQrcodePictureParams) {
  const { after, exitView } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  /** File of the captured picture. */
  const [file, setFile] = useState('')
  const [isSharing, setSharing] = useState(false)
  const picture = useRef<Capturable>(null)
  const tries = useRef(0)

  /** What fails is tried once more; then the user is told. */
  const attempt = async (again: () => void, failure: string, work: () => Promise<void>) => {
    tries.current++
    try {
      await work()
    } catch {
      if (tries.current < TRIES) return void after(PAUSE, again)
      toast(failure)
    }
    setStatus('content')
  }

  const save = async () => {
    if (!(await testStoragePermissions())) return setStatus('content')
    await attempt(save, '保存失败', async () => {
      await storeView(picture)
      toast('二维码图片成功保存至相册', LONG)
    })
  }

  const share = () =>
    attempt(share, '分享失败', async () => {
      setFile(await pictureOf(picture, PHOTO))
      setSharing(true)
    })

  useMount(() => {
    if (!operate) return
    setStatus('loading')
    after(PAUSE, operate === 'save' ? save : share)
  })

  const renderContent = () => (
    <View style={styles.fill}>
      <Press
        accessibilityRole="none"
        activeOpacity={1}
        onPress={() => setSharing(!isSharing)}
        style={styles.fill}
      >
        <InvitationPicture image={image} view={picture} />
      </Press>
      <Press onPress={exitView} accessibilityLabel="返回" style={styles.back}>
        <ChevronLeftIcon width={w(36)} height={w(64)} stroke={colors.onMain} />
      </Press>
    </View>
  )

  return (
    <>
      <MultiStateView status={status} renderContentView={renderContent} />
      <PictureShareSheet file={file} visible={isSharing && Boolean(file)} onClose={() => setSharing(false)} />
    </>
  )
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
