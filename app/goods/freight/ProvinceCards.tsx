import { useCallback } from 'react'
import { Card } from '../../component/form/FormPage'
import type { FreightArea } from '../../core/types/freight'
import { FormLine } from './FormLine'
import { PaidAreaRow } from './PaidAreaRow'
import { ProvinceGrid } from './ProvinceGrid'
import {
  freeAll,
  invertFree,
  moveTo,
  type ProvinceSets,
  type RuleField,
  toggleFree,
  withRule,
} from './provinceSets'

interface Props {
  /** Null while they could not be loaded. */
  provinces: FreightArea[] | null
  sets: ProvinceSets
  isByWeight: boolean
  /** The setter of a state. It never changes, so that typing renders one memoized row only. */
  onChange: (change: (sets: ProvinceSets) => ProvinceSets) => void
  onReload: () => void
}

/** The provinces to which delivery is free, those that pay by a rule, and those without delivery. */
export function ProvinceCards({ provinces, sets, isByWeight, onChange, onReload }: Props) {
  const toggle = useCallback((area: FreightArea) => onChange(now => toggleFree(now, area)), [onChange])
  const stopDelivery = useCallback(
    (area: FreightArea) => onChange(now => moveTo(now, area, 'notpay')),
    [onChange],
  )
  const changeRule = useCallback(
    (area: FreightArea, field: RuleField, text: string) => onChange(now => withRule(now, area, field, text)),
    [onChange],
  )
  const gridActions: Record<string, () => void> = provinces
    ? {
        全选: () => onChange(() => freeAll(provinces)),
        反选: () => onChange(now => invertFree(now, provinces)),
      }
    : { 重新加载: onReload }
  const { free, paid, notpay } = sets
  const unset = provinces ? provinces.length - free.length - paid.length - notpay.length : null
  return (
    <>
      <Card>
        <FormLine isHeading title="包邮区域" note={`已选${sets.free.length}个`} actions={gridActions} />
        {provinces && <ProvinceGrid provinces={provinces} ticked={sets.free} onToggle={toggle} />}
      </Card>
      <Card>
        <FormLine isHeading title="买家付邮区域" note="勾选后再取消的省份在这里设置运费，不填即包邮" />
        {sets.paid.map(row => (
          <PaidAreaRow
            key={row.provinceName}
            row={row}
            isByWeight={isByWeight}
            onChange={changeRule}
            onDelete={stopDelivery}
          />
        ))}
      </Card>
      <Card>
        <FormLine
          isHeading
          title="不配送区域"
          note={unset === 0 ? '' : `未设置的${unset ? `${unset}个` : ''}省份同样不配送`}
        />
        {sets.notpay.map(area => (
          <FormLine
            key={area.provinceName}
            title={area.provinceName}
            actions={{
              变为包邮: () => onChange(now => moveTo(now, area, 'free')),
              变为买家付邮: () => onChange(now => moveTo(now, area, 'paid')),
            }}
          />
        ))}
      </Card>
    </>
  )
}
