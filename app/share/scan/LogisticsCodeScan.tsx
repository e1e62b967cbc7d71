import { Page } from '../../component/layout/Page'
import { useReply } from '../../core/hooks/useReply'
import { ScanView } from './ScanView'

/** Reads the code on a parcel, and answers its text. */
export default function LogisticsCodeScan() {
  const reply = useReply<'LogisticsCodeScan'>()
  return (
    <Page back title="扫一扫" scroll={false}>
      <ScanView
        hint="扫一扫物流码，如识别不了，请手动输入"
        onCode={({ data }) => data && reply(data)}
        onText={reply}
      />
    </Page>
  )
}
