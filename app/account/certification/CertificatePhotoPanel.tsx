import LicenceIcon from 'lucide-react-native/icons/file-badge'
import CardIcon from 'lucide-react-native/icons/id-card'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../../component/layout/Divider'
import { IdCardPhotoPair, type PhotoReport } from '../../component/media/IdCardPhotoPair'
import { ImageSlot } from '../../component/media/ImageSlot'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { CertRecord } from '../../core/types/certification'
import type { Identity } from './identity'
import type { LicencePictures } from './licence'
import { ReviewMark } from './ReviewMark'

interface HeadProps {
  icon: ReactNode
  title: string
  note?: string
  record?: CertRecord
}

function Head({ icon, title, note, record }: HeadProps) {
  return (
    <View style={styles.head}>
      {icon}
      <AppText style={styles.title}>{title}</AppText>
      <AppText style={[styles.title, styles.optional]}>{note}</AppText>
      <View style={styles.fill} />
      <ReviewMark record={record} />
    </View>
  )
}

interface Props {
  identity: Identity
  pictures: LicencePictures
  idCardRecord?: CertRecord
  licenseRecord?: CertRecord
  onChange: (report: PhotoReport | { license: string }) => void
}

/** The photos of an identity card and, for those who have one, of a business licence. */
export function CertificatePhotoPanel(props: Props) {
  const { identity, pictures, idCardRecord, licenseRecord, onChange } = props
  const icon = { size: w1(20), color: colors.main, strokeWidth: 1.6 }
  return (
    <View style={styles.panel}>
      <Head icon={<CardIcon {...icon} />} title="个人身份证" record={idCardRecord} />
      <Divider />
      <View style={styles.photos}>
        <IdCardPhotoPair
          idcard_front={identity.front}
          idcard_back={identity.back}
          onSetStateFunc={onChange}
        />
      </View>
      <Head icon={<LicenceIcon {...icon} />} title="营业执照备案" note="（选填）" record={licenseRecord} />
      <AppText style={styles.note}>注：提现金额包含推广企业入驻提成，需上传营业执照。</AppText>
      <Divider />
      <View style={styles.photos}>
        <ImageSlot
          address={pictures.license}
          label="上传营业执照"
          onChange={license => onChange({ license })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { borderRadius: radius.card, backgroundColor: colors.surface },
  head: { height: w1(48), flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(16) },
  title: { ...type.label, marginLeft: w1(8), color: colors.text },
  optional: { marginLeft: 0, color: colors.hint },
  fill: { flex: 1 },
  note: { ...type.label, marginHorizontal: w1(16), marginBottom: w1(12), color: colors.text },
  photos: { alignItems: 'center', paddingVertical: w1(16) },
})
