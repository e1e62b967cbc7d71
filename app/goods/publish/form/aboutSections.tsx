/** The rows that say what the goods are. */
import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openFor } from '../../../core/routing/openFor'
import { d } from '../../../core/state'
import { type CategoryEntry, UNSORTED } from '../../../core/types/category'
import { CarroSelect, CInput } from './controls'
import { Refusable } from './Refusable'
import type { SectionProps } from './section'

export function IndustryRow({
  values: { tagCode, tagName },
  onChange,
  fault,
}: SectionProps<'tagCode' | 'tagName'>) {
  const chooseTag = async () => {
    const tag = await openFor('MerchantActivityNewTagSelect', { tagCode, isShowTagCode: true })
    if (tag) onChange({ tagCode: tag.code, tagName: tag.name })
  }
  return (
    <Refusable fault={fault} fields={['tagCode']}>
      <CarroSelect name="行业分类" value={tagName} onPress={chooseTag} />
    </Refusable>
  )
}

/** The first two categories, for the value of a row. */
export function CategoryChips({ list }: { list: CategoryEntry[] }) {
  return (
    <>
      {list.slice(0, 2).map(({ code, name }) => (
        <AppText key={code} numberOfLines={1} style={styles.chip}>
          {name}
        </AppText>
      ))}
      {list.length > 2 && <AppText style={{ color: colors.muted }}>…</AppText>}
    </>
  )
}

/** `storeCode` is the enterprise that publishes; the user's own by default. */
export function CategoryRow({
  values,
  onChange,
  ...props
}: SectionProps<'categoryList'> & { storeCode?: string; isSource?: boolean }) {
  const chooseCategories = async () => {
    if (!d.user) return
    const storeCode = props.storeCode || d.user.merchantCode || ''
    const query = { storeCode, excludeEmpty: 0, statuses: '[1,2,4]' }
    const categoryList = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: storeCode,
      ...(props.isSource
        ? { productTypeParams: { ...query, countProduct: 0 } }
        : { eventTypeParams: { ...query, countEvent: 0 } }),
      categorySelectsList: values.categoryList,
      bSelects: true,
    })
    if (categoryList) onChange({ categoryList })
  }
  return (
    <CarroSelect
      name={props.isSource ? '仓货分类' : '商品分类'}
      value={<CategoryChips list={values.categoryList.length ? values.categoryList : [UNSORTED]} />}
      onPress={chooseCategories}
    />
  )
}

export function TitleInput({
  values,
  onChange,
  fault,
  maxLength = 50,
}: SectionProps<'title'> & { maxLength?: number }) {
  return (
    <Refusable fault={fault} fields={['title']}>
      <CInput
        name="标题"
        placeholder="例如：韩版复古皮鞋，新潮时尚款"
        maxLength={maxLength}
        value={values.title}
        onChangeText={title => onChange({ title })}
      />
    </Refusable>
  )
}

export function DescriptionInput({
  values,
  onChange,
  fault,
  maxLength = 600,
}: SectionProps<'description'> & { maxLength?: number }) {
  return (
    <Refusable fault={fault} fields={['description']}>
      <CInput
        isAuto
        name="描述"
        placeholder="例如：货源详情说明等(选填)"
        maxLength={maxLength}
        value={values.description}
        onChangeText={description => onChange({ description })}
      />
    </Refusable>
  )
}

const styles = StyleSheet.create({
  chip: {
    ...type.note,
    maxWidth: w1(96),
    paddingHorizontal: w1(8),
    paddingVertical: w1(3),
    borderRadius: radius.tag,
    color: colors.main,
    backgroundColor: colors.mainSoft,
  },
})
