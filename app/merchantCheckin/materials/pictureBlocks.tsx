import { Link, Note, Row, SECTION_WIDTH, Section, TickRow } from '../../component/form/rows'
import { IdCardPhotoPair } from '../../component/media/IdCardPhotoPair'
import { ImageSlot } from '../../component/media/ImageSlot'
import { MediaGridEditor } from '../../component/media/MediaGridEditor'
import { link_commitmentLetter } from '../../core/appConstants'
import { getCheckinTypeStr } from '../../core/checkinConstants'
import { openView } from '../../core/routing/open'
import { openPage } from '../../core/routing/openPage'
import { AuditMark } from './AuditMark'
import type { BlockProps } from './infoBlocks'
import { UPLOAD_FOLDER } from './MerchantHeadimgUpload'
import { docsTitle, type Materials } from './materialRules'

function PictureGrid({ data, onSave }: { data: string[]; onSave: (list: string[]) => void }) {
  return (
    <>
      <MediaGridEditor
        data={data}
        // An enterprise may have more of them from elsewhere, and the grid drops what it does not show.
        size={Math.max(6, data.length)}
        line={4}
        width={SECTION_WIDTH}
        off={0}
        mediaType="image"
        uploadPath={UPLOAD_FOLDER}
        onSave={onSave}
      />
      <Note>最多上传6张图片</Note>
    </>
  )
}

export function AlbumUpload({ checkinType, values, record, onChange }: BlockProps<Materials>) {
  return (
    <Section
      title={`${getCheckinTypeStr(checkinType).merchantName}宣传图`}
      right={<AuditMark record={record} item="albumBg" />}
    >
      <PictureGrid data={values.albumBg} onSave={albumBg => onChange({ albumBg })} />
    </Section>
  )
}

/** The licence, the identity card of a person, or the invitation letter of a public office. */
export function MerchantDocsUpload({ checkinType, values, record, onChange }: BlockProps<Materials>) {
  const { nature, docs, idcard_front, idcard_back } = values
  const isLetter = checkinType === 'official'
  return (
    <Section title={docsTitle(checkinType, nature)} right={<AuditMark record={record} item="docs" />}>
      {nature === 1 && !isLetter && <PictureGrid data={docs} onSave={list => onChange({ docs: list })} />}
      {nature === 0 && (
        <IdCardPhotoPair
          portraitFirst
          width={SECTION_WIDTH}
          idcard_front={idcard_front}
          idcard_back={idcard_back}
          onSetStateFunc={onChange}
        />
      )}
      {isLetter && (
        <ImageSlot
          label="上传邀请函"
          width={SECTION_WIDTH}
          address={docs[0] ?? ''}
          onChange={address => onChange({ docs: [address, ...docs.slice(1)].filter(Boolean) })}
        />
      )}
      {isLetter && <Row label="邀请函模板" onPress={() => openView('CheckinOfficeDocTemplate')} />}
    </Section>
  )
}

export function CommitmentLetterCheck({ checked, onPress }: { checked: boolean; onPress: () => void }) {
  return (
    <Section
      title="合法经营承诺书"
      right={<Link label="点击查看" onPress={() => openPage(link_commitmentLetter, '合法经营承诺书')} />}
    >
      <TickRow label="已阅读并同意" checked={checked} onPress={onPress} />
    </Section>
  )
}
