import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { profile } from '../../core/account/profile'
import { BUSINESS } from '../../core/config'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useScreen } from '../../core/hooks/useScreen'
import { popMainMine } from '../../core/routing/leaveTo'
import { goBackKeyOf } from '../../core/routing/open'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import { CheckinFlowBanner } from '../parts/artwork'
import { openAuditStandard } from './AuditMark'
import { MerchantHeadimgUpload } from './MerchantHeadimgUpload'
import { docsOf, materialsOf, materialsProblem } from './materialRules'
import { PaperBlocks } from './PaperBlocks'
import { useMaterials } from './useMaterials'

const NATURES = [
  { key: 1, name: '企业入驻' },
  { key: 0, name: '个人入驻' },
] as const

/** The pictures of the enterprise are asked for anew. */
const valuesOf = (record: AuditedEnterprise | null) => ({ ...materialsOf(record), headimg: '', albumBg: [] })

const MaterialsForm = gated(function MaterialsForm() {
  const { whenOnTop } = useScreen()
  const onSubmitted = async () => {
    await profile()
    whenOnTop(() => popMainMine(BUSINESS))
  }
  const { status, load, block, send, isEdited } = useMaterials({ valuesOf, onSubmitted })
  const leave = useAskBeforeLeaving({ isEdited })
  const { record, values, onChange } = block

  const submit = () => {
    const { headimg, albumBg, nature } = values
    send({
      headimg,
      nature,
      docs: JSON.stringify(docsOf(values)),
      albumBg: JSON.stringify(albumBg),
      items: 'headimg,docs,albumBg,nature',
    })
  }

  const tabs = record?.merchantType === 'merchant' && (
    <TopTabBar tabs={NATURES} selected={values.nature} onSelect={nature => onChange({ nature })} />
  )
  return (
    <FormPage
      title="企业信息"
      back={leave}
      right={
        <BarButton duringUpload onPress={openAuditStandard}>
          审核标准
        </BarButton>
      }
      header={tabs}
      status={status}
      onRetry={load}
    >
      <CheckinFlowBanner checkinType={record?.merchantType} />
      <Section>
        <MerchantHeadimgUpload address={values.headimg} onChange={headimg => onChange({ headimg })} />
      </Section>
      <PaperBlocks
        {...block}
        label="上传"
        problem={() => materialsProblem(block.checkinType, values)}
        onComplete={submit}
      />
    </FormPage>
  )
})

/** The materials of a check-in. Leaving it closes the whole flow; a logout alone does not. */
export default function MerchantEnterCertificate(params: { go_back_key?: string }) {
  useExitFrom(goBackKeyOf(params))
  return <MaterialsForm />
}
