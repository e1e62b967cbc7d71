import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMount } from '../../core/hooks/lifetime'
import { editPicture } from '../../core/native/editPicture'
import { files } from '../../core/native/files'
import { readCode } from '../../core/native/readCode'
import type { ScannedCode } from '../../core/native/types'
import { WebPage } from '../../core/native/webPage'
import { within } from '../../core/pictureEdits'

/** Codes are read as well in a small picture, and much faster. */
const READABLE = { width: 1280, height: 1280 }

interface Props {
  uri: string
  /** Called with null if the picture has no code, and with undefined if it cannot be read. */
  onRead: (code: ScannedCode | null | undefined) => void
}

/**
 * Reads the code in a picture, and shows nothing. On Android `expo-camera` does so only beside Google Play, which most
 * phones in China lack: there a web page reads it.
 */
export function PictureCode({ uri, onRead }: Props) {
  const [html, setHtml] = useState('')

  const openPage = async () => {
    const { codePage } = await import('./codePage')
    const small = await editPicture(uri, within(READABLE))
    setHtml(codePage(await files.read(small.uri)))
  }
  useMount(() =>
    readCode(uri)
      .then(onRead, openPage)
      .catch(() => onRead(undefined)),
  )

  const hear = ({ text }: { text: string }) => {
    const answer: { text?: string; failed?: true } = JSON.parse(text)
    if (answer.failed) onRead(undefined)
    else onRead(answer.text ? { data: answer.text, type: 'QR_CODE' } : null)
  }
  return html ? (
    <View style={styles.hidden}>
      <WebPage html={html} onMessage={hear} />
    </View>
  ) : null
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 } })
