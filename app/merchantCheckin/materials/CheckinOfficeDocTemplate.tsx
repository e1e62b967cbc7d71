import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { checkinOfficeDocHtml, checkinOfficeDocWord } from '../../core/appConstants'
import { downLoadSingleFile } from '../../core/fileDownload/document'
import { toast } from '../../core/toast'

const download = () =>
  downLoadSingleFile(checkinOfficeDocWord, '公共事务入驻邀请函.docx', () => toast('下载成功')).catch(
    () => undefined,
  )

/** The template of a public office's invitation letter. */
export default function CheckinOfficeDocTemplate() {
  const foot = (
    <PageFoot>
      <BigButton label="下载文档" onPress={download} />
    </PageFoot>
  )
  return (
    <Page title="邀请函模板" back scroll={false} foot={foot}>
      <WebFrame url={checkinOfficeDocHtml} />
    </Page>
  )
}
