import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { auditStatusFail, auditStatusProgress } from '../../../../core/checkinConstants'
import { openView } from '../../../../core/routing/open'
import { openFor } from '../../../../core/routing/openFor'
import type { AuditedEnterprise, AuditState } from '../../../../core/types/enterprise'
import { WorkbenchCard } from '../../card/WorkbenchCard'
import { saveItem } from '../settings/saveItem'
import { ValueRow } from '../settings/ValueRow'

const auditMark = (state: AuditState) => {
  if (state === auditStatusProgress) return <AppText style={styles.auditing}>审核中</AppText>
  return state === auditStatusFail ? <AppText style={styles.refused}>未通过</AppText> : null
}

type Item = 'phone' | 'intro' | 'openingTime'

/** The items of the enterprise with their values; each leads to its editor. */
export function ProfileCard({ record }: { record: AuditedEnterprise }) {
  const { code, name, shortName, addr, lng, lat } = record
  /** What could not be saved stands in the editor when it is opened again. */
  const { current: unsaved } = useRef<Partial<Record<Item, string>>>({})
  const editItem = (item: Item) => async () => {
    const texts = { data: record[item], unsaved: unsaved[item] }
    delete unsaved[item]
    const text = await openFor('MineMerchantManageEditItem', { type: item, ...texts })
    if (text !== null) unsaved[item] = (await saveItem(item, text)) ? undefined : text
  }
  const editIndustry = async () => {
    const industry = await openFor('MerchantIndustryEdit', { tagCode: record.tagCodeSrc })
    if (industry) saveItem('tagCode', industry.code)
  }
  return (
    <WorkbenchCard title="企业资料">
      <ValueRow
        label="企业名称"
        value={name}
        mark={auditMark(record.nameAudit)}
        onPress={() => openView('MerchantEnterInputName', { name, shortName, bIsEdit: true })}
      />
      <ValueRow
        label="联系电话"
        value={record.phone}
        mark={auditMark(record.phoneAudit)}
        onPress={editItem('phone')}
      />
      <ValueRow
        label="企业介绍"
        value={record.intro || '未填写'}
        mark={auditMark(record.introAudit)}
        onPress={editItem('intro')}
      />
      <ValueRow label="营业时间" value={record.openingTime || '未填写'} onPress={editItem('openingTime')} />
      <ValueRow
        label="企业地址"
        value={addr}
        mark={auditMark(record.addrAudit)}
        onPress={() => openView('MineMerchantManageEditAdrr', { addr, lng, lat })}
      />
      <ValueRow
        label="经营行业"
        value={record.tagName}
        mark={auditMark(record.tagCodeAudit)}
        onPress={editIndustry}
      />
      <ValueRow
        label="照片墙"
        value={`${record.bgUrls?.length ?? 0}张`}
        onPress={() => openView('MerchantAlbumManager')}
      />
      <ValueRow label="资质证书" onPress={() => openView('MerchantQualificationEdit')} />
      <ValueRow
        label="上传证书"
        value={record.docs?.length ? '已上传' : '未上传'}
        mark={auditMark(record.docsAudit)}
        onPress={() => openView('MerchantCertificateList')}
      />
      <ValueRow label="证书展示" onPress={() => openView('MerchantCertificateShow', { code })} />
    </WorkbenchCard>
  )
}

const styles = StyleSheet.create({
  auditing: { ...type.note, color: colors.warning },
  refused: { ...type.note, color: colors.danger },
})
