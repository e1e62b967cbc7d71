import { useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { askForCamera } from './askForCamera'
import { ScanView } from './ScanView'

export interface LogisticsCodeScanParams {
  /** Receives the text of the first code that is read. */
  callback?: (text: string) => void
}

/** Reads the code on a parcel for the screen that opened it. */
export default function LogisticsCodeScan({ callback }: LogisticsCodeScanParams) {
  const { exitView } = useScreen()
  const [torch, setTorch] = useState(false)
  const [view, setView] = useState(0)
  /** There is no camera, or it may not be used. */
  const [isDark, setDark] = useState(false)
  const hasAnswered = useRef(false)

  useMount(async () => {
    setTorch(true)
    setDark(!(await askForCamera()))
    setView(1)
  })

  const handOver = (text?: string) => {
    if (hasAnswered.current || !text || !callback) return
    callback(text)
    hasAnswered.current = true
    exitView()
  }

  return (
    <Page back title="扫一扫" scroll={false}>
      <ScanView
        hint="扫一扫物流码，如识别不了，请手动输入"
        view={view}
        isDark={isDark}
        onDark={() => setDark(true)}
        torch={torch}
        onTorch={() => setTorch(!torch)}
        onCode={({ data }) => handOver(data)}
        onText={handOver}
      />
    </Page>
  )
}
