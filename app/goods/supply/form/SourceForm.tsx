import type { ReactNode } from 'react'
import { Card, FormPage } from '../../../component/form/FormPage'
import { d } from '../../../core/state'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import { AlertDialog } from '../../../core/utils/alerts'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../../publish/form/aboutSections'
import { CVideoAndImg } from '../../publish/form/CVideoAndImg'
import { CSwitch } from '../../publish/form/controls'
import {
  AutoVerifyDaysInput,
  DEPOSIT_NOTE,
  DeadlineRow,
  FreightTemplateSection,
  RefundRow,
} from '../../publish/form/termsSections'
import type { useGoodsForm } from '../../publish/form/useGoodsForm'
import { SwitchLockSubCommission } from './locks'
import type { SourceValues } from './sourceValues'

interface Props {
  title: string
  goods: ReturnType<typeof useGoodsForm<SourceValues>>
  /** The enterprise whose source it is. */
  owner: Partial<Enterprise>
  prices: ReactNode
  /** The rows that say of which kind the source is. */
  kindRows: ReactNode
  foot: ReactNode
  /** Stands above the sections. */
  note?: ReactNode
}

/** What the forms of new and of stored sources share: their sections, switches and locks. */
export function SourceForm({ title, goods, owner, prices, kindRows, foot, note }: Props) {
  const { section, values, status, isWarnTime, leave, form } = goods
  const { single, skuArr, isLockInrewardBonus } = values

  const switchLock = (isOn: Flag) => {
    form.change(isOn ? { isLockInrewardBonus: 1 } : { isLockInrewardBonus: 0, isLockSku: 0 })
    if (!isOn) return
    AlertDialog(
      '锁定零售价',
      '一旦锁定后，全部子店的零售价只能以总店设置的价格为准。',
      () => form.change({ isLockSku: 1 }),
      () => form.change({ isLockInrewardBonus: 0 }),
    )
  }

  const locks = (
    <Card>
      <SwitchLockSubCommission
        value={isLockInrewardBonus}
        onCheckChangeListener={switchLock}
        isShowBottom={isLockInrewardBonus === 1 && !skuArr.length}
        inreward_bonus={single.bonus}
        manager_bonus={single.managerBonus}
        onSharedBonus={bonus => form.change({ single: { ...single, bonus } })}
        onManagerBonus={managerBonus => form.change({ single: { ...single, managerBonus } })}
      />
    </Card>
  )

  return (
    <FormPage title={title} back={leave} status={status} foot={foot}>
      {note}
      <Card>
        <IndustryRow {...section} />
        <CategoryRow {...section} storeCode={owner.code} isSource />
      </Card>
      <Card>
        <TitleInput {...section} />
        <DescriptionInput {...section} />
      </Card>
      <CVideoAndImg {...section} />
      {prices}
      {(owner.merchantType ?? d.user?.merchantType) === 'mainStore' && locks}
      <Card>
        {kindRows}
        {values.kind === 'service' && <AutoVerifyDaysInput {...section} />}
        {values.kind === 'logistics' && (
          <FreightTemplateSection
            template={values.logisticstempleData}
            merchantData={owner}
            onChoose={form.chooseTemplate}
          />
        )}
        {values.kind === 'deposit' && <DeadlineRow {...section} isWarn={isWarnTime} note={DEPOSIT_NOTE} />}
        <RefundRow {...section} />
      </Card>
      {values.sourceType === 'agent' && (
        <Card>
          <CSwitch
            name="是否允许企业一键代理"
            value={values.switchAutoAgent}
            onChange={switchAutoAgent => form.change({ switchAutoAgent })}
          />
          <CSwitch
            name="私密货源"
            value={values.switchSecretlySource}
            onChange={switchSecretlySource => form.change({ switchSecretlySource })}
          />
        </Card>
      )}
    </FormPage>
  )
}
