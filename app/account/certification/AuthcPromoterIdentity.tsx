import ScanIcon from 'lucide-react-native/icons/scan-line'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { IdCardPhotoPair } from '../../component/media/IdCardPhotoPair'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { certificationCalls } from '../../core/calls/certification'
import { service } from '../../core/service'
import { dayDate, dayText } from '../../core/utils/dates'
import { UNKNOWN } from '../../core/utils/money'
import { AuthorizationUploadPanel } from './AuthorizationUploadPanel'
import { CertificationForm } from './CertificationForm'
import { CertificationSection, Line } from './CertificationSection'
import { certColors } from './certStatus'
import { InputLine } from './InputLine'
import { endOfValidity } from './identity'
import { LicenseUploadPanel } from './LicenseUploadPanel'
import { passes } from './passes'
import {
  isQualificationChanged,
  operatorOf,
  type Qualification,
  qualificationChecks,
  qualificationItem,
  qualificationOf,
} from './qualification'
import { ReviewMark } from './ReviewMark'
import { readBankCard } from './readBankCard'
import { useCertification } from './useCertification'

const { countCreditCode } = service(certificationCalls)

/** Certifies the business for which the user collects money. */
export default function AuthcPromoterIdentity() {
  const [form, setForm] = useState(qualificationOf())
  const [accounts, setAccounts] = useState<{ count?: number; maxCount: number }>({ count: 0, maxCount: 0 })
  const { page, records, identity, setIdentity, changePhoto, submit, during } = useCertification(
    ({ license }) => {
      const stored = qualificationOf(license)
      setForm(stored)
      setIdentity(operatorOf(license))
      if (license) count(stored.creditCode)
    },
  )

  const count = async (code: string) => {
    const { success, data } = await countCreditCode(code)
    setAccounts(now => (success ? data : { maxCount: now.maxCount }))
  }

  const change = (fields: Partial<Qualification>) => setForm(now => ({ ...now, ...fields }))

  const readCard = async () => {
    const bankCard = await readBankCard(during)
    if (bankCard) change({ bankCard })
  }

  const send = () => {
    if (!passes(qualificationChecks(form, identity, records.license))) return
    submit({ items: 'licenseAndBank', licenseAndBank: qualificationItem(form, identity) }, '资质认证')
  }

  const isFull = accounts.maxCount > 0 && (accounts.count ?? 0) >= accounts.maxCount
  return (
    <CertificationForm
      title="资质认证"
      page={page}
      label={records.license ? '重新提交审核' : '提交审核'}
      isEdited={isQualificationChanged(form, identity, records.license)}
      onSubmit={send}
    >
      <CertificationSection
        title="营业执照"
        right={
          accounts.maxCount > 0 && (
            <AppText style={styles.limit}>{`一张营业执照只能绑定${accounts.maxCount}个汀岚云集账号`}</AppText>
          )
        }
      >
        <InputLine
          label="统一信用代码"
          note={<ReviewMark record={records.license} refusedText="点击查看拒绝理由" />}
          value={form.creditCode}
          placeholder="请输入统一信用代码"
          onChangeText={creditCode => change({ creditCode })}
          onBlur={() => count(form.creditCode)}
          last
        />
        <LicenseUploadPanel license={form.license} onChange={license => change({ license })} />
        <AppText
          style={[styles.accounts, isFull && styles.full]}
        >{`当前已绑定账号：${accounts.count ?? UNKNOWN}`}</AppText>
      </CertificationSection>

      <CertificationSection title="法人/经营者信息">
        <IdCardPhotoPair
          idcard_front={identity.front}
          idcard_back={identity.back}
          onSetStateFunc={changePhoto}
        />
        <InputLine
          label="姓名"
          value={identity.name}
          placeholder="您的真实姓名"
          onChangeText={name => setIdentity({ ...identity, name })}
        />
        <InputLine
          label="证件号码"
          value={identity.number}
          placeholder="请输入证件号码"
          onChangeText={number => setIdentity({ ...identity, number })}
        />
        <Line
          label="证件有效期"
          value={identity.start && `${identity.start} 至 ${endOfValidity(identity)}`}
          last
        />
      </CertificationSection>

      <CertificationSection title="绑定法人/委托代理人银行卡">
        <InputLine
          label="持卡人姓名"
          value={form.holder}
          placeholder="请输入法人或委托代理人的姓名"
          onChangeText={holder => change({ holder })}
        />
        <InputLine
          label="身份证号码"
          value={form.holderNumber}
          placeholder="持卡人姓名对应身份证号"
          onChangeText={holderNumber => change({ holderNumber })}
        />
        <InputLine
          label="银行卡卡号"
          value={form.bankCard}
          placeholder="持卡人银行卡卡号"
          maxLength={28}
          onChangeText={bankCard => change({ bankCard })}
        >
          <Press onPress={readCard} guard={2000} accessibilityLabel="识别银行卡" style={styles.scan}>
            <ScanIcon size={w1(17)} color={colors.title} />
          </Press>
        </InputLine>
        <InputLine
          label="银行预留手机号"
          value={form.phone}
          placeholder="预留手机号"
          isPhone
          keyboardType="numeric"
          onChangeText={phone => change({ phone })}
          last
        />
      </CertificationSection>

      <CertificationSection title="授权委托书">
        <AuthorizationUploadPanel
          authorization={form.authorization}
          onChange={authorization => change({ authorization })}
        />
        <Line label="授权日期" last>
          <DateTimePicker
            time={form.date ? dayDate(form.date) : null}
            titleText="授权日期"
            color={colors.text}
            fontSize={14}
            onSelect={date => change({ date: dayText(date) })}
          />
          <ChevronRightIcon stroke={colors.muted} />
        </Line>
      </CertificationSection>
    </CertificationForm>
  )
}

const styles = StyleSheet.create({
  limit: { fontSize: 12, color: colors.main },
  accounts: { height: w1(40), lineHeight: w1(40), fontSize: 11, textAlign: 'center', color: colors.text },
  full: { color: certColors.refused },
  scan: { height: '100%', paddingLeft: w1(8), justifyContent: 'center' },
})
