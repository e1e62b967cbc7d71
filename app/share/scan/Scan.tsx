import { useState } from 'react'
import { View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { imagePicker } from '../../component/media/imagePicker'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { ScannedCode } from '../../core/native/types'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { CodeReader } from './CodeReader'
import { PictureCode } from './PictureCode'
import { ScanView } from './ScanView'

export interface ScanParams {
  /** 0 offers to type the code of a voucher or a parcel. */
  inputType?: number
  /** The order whose voucher is to be written off, and what is scanned for it: 0 a parcel, 1 a voucher. */
  orderCode?: string
  type?: number
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
  /** What a guest had scanned before he signed in. */
  code?: ScannedCode
}

/** Milliseconds in which the screen that a code opens takes the place of the scanner. */
const OPENING = 1000

/** Reads codes, and opens what they stand for. */
export default function Scan({ inputType, orderCode = '', type = 1, permissionCode, code }: ScanParams) {
  const screen = useScreen()
  const order = { orderCode, type: orderCode ? type : 1, permissionCode }
  const [reader] = useState(() => new CodeReader(screen, order))
  /** Camera and torch stay off meanwhile: nothing is scanned. */
  const [isReading, setReading] = useState(Boolean(code))
  useMount(() => {
    if (!code) return
    screen.whenOnTop(async () => {
      await reader.read(code, true)
      screen.after(OPENING, () => setReading(false))
    })
  })

  /** The address of a chosen picture that is being read. */
  const [picture, setPicture] = useState('')

  const choosePicture = () =>
    imagePicker.showImagePicker({ quality: 100 }, (_, items) => items && setPicture(items[0].uri))

  const hearPicture = (found: ScannedCode | null | undefined) => {
    setPicture('')
    if (found) reader.read(found, true)
    else toast(found === null ? '图片中没有二维码' : '无法识别图片中的二维码')
  }

  const typeNumber = () => openView('OrderNumberSubmit', { ...order, go_back_key: screen.key })

  return (
    <View style={{ flex: 1 }}>
      <NavBar
        leftView={<BackButton />}
        titleView="扫一扫"
        rightView={!inputType && <BarButton onPress={typeNumber}>手动输入</BarButton>}
      />
      {isReading ? (
        <LoadingStateView />
      ) : (
        <ScanView
          onCode={reader.see}
          onPicture={choosePicture}
          onText={data => reader.read({ data, type: 'QR_CODE' }, true)}
        />
      )}
      {picture !== '' && <PictureCode key={picture} uri={picture} onRead={hearPicture} />}
    </View>
  )
}
