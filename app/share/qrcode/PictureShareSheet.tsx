import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { ShareSheet } from '../../component/shareModule/ShareSheet'

interface Props {
  /** File of the picture. */
  file: string
  visible: boolean
  onClose: () => void
}

/** Shares the picture of a code with WeChat. */
export function PictureShareSheet({ file, visible, onClose }: Props) {
  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <ShareSheet isImage title="二维码" description="二维码分享" imageUrl={file} onPress={onClose} />
    </BottomPopup>
  )
}
