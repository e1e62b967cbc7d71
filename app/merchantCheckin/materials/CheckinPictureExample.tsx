import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { FormPage } from '../../component/form/FormPage'
import { Link, Section } from '../../component/form/rows'
import { PageFoot } from '../../component/layout/Page'
import { CardSample } from '../../component/media/CardSample'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { BUSINESS } from '../../core/config'
import { useUser } from '../../core/hooks/useData'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { popMainMine } from '../../core/routing/leaveTo'
import { changeViewAuto, goBackKeyOf, openViewAuto } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BLUE_BAR } from '../parts/blueBar'
import { openAuditStandard } from './AuditMark'
import { neededPapers } from './materialRules'

const guide = (papers: string) => [
  ['企业头像', '品牌标志或门头，正方形，宽度不小于 500 像素。'],
  ['宣传图', '门店、团队或商品的照片，最多 6 张，将展示在企业主页。'],
  ['资质证件', `${papers}。请保证四角完整、文字清晰。`],
  ['等待审核', '提交后平台逐项审核，结果会通知您。未通过的项目可以修改后再次提交。'],
]

/** What to prepare for the materials. Leaving it closes the whole flow. */
export default function CheckinPictureExample(params: { go_back_key?: string }) {
  const go_back_key = goBackKeyOf(params)
  const { latest } = useScreen()
  const { status, during } = useLoading()
  useExitFrom(go_back_key)
  const papers = neededPapers(useUser()?.merchantType)

  const next = () => {
    if (go_back_key) openViewAuto('MerchantEnterCertificate', { go_back_key })
    else changeViewAuto('MerchantEnterCertificate')
  }

  /** The payment has just made the enterprise, which the user's record may still lack. */
  const enterWorkbench = async () => {
    if (d.user && !d.user.merchants?.length) {
      const answer = await latest(during(profile()))
      if (!answer) return
      if (!answer.success) return toast(answer.message)
      if (!answer.data.merchants?.length) toast('款项到账后即可进入工作台')
    }
    popMainMine(BUSINESS)
  }

  const standard = (
    <TextButton
      label="审核标准"
      margin={12}
      labelStyle={{ color: colors.onMain }}
      onPress={openAuditStandard}
    />
  )
  const foot = (
    <PageFoot style={styles.foot}>
      <BigButton label="已准备材料，下一步" onPress={next} />
      <Link label="暂未准备，直接进入工作台" onPress={enterWorkbench} />
    </PageFoot>
  )
  return (
    <FormPage
      title="入驻资料"
      back={<BackButton white />}
      right={standard}
      barProps={BLUE_BAR}
      status={status}
      foot={foot}
    >
      {guide(papers).map(([title, text], place) => (
        <Section key={title} title={`${place + 1}  ${title}`}>
          <AppText style={styles.text}>{text}</AppText>
          {text.includes('身份证') && (
            <View style={styles.samples}>
              <CardSample isFront={false} width={w1(150)} height={w1(88)} />
              <CardSample isFront width={w1(150)} height={w1(88)} />
            </View>
          )}
        </Section>
      ))}
    </FormPage>
  )
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', paddingBottom: w1(16) },
  text: { ...type.body, color: colors.muted, marginBottom: w1(12) },
  samples: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: w1(12) },
})
