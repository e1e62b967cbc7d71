/*
 * Shows date, region and category pickers, each controlled by state in Pickers. A picker receives
 * the current value and reports a new one through its callback, which stores it and so redraws the
 * label. DateRangePicker is the exception: its range is not kept, and a change only raises a
 * toast.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toast } from '../../core/toast'
import { TextButton } from '../buttons/TextButton'
import { DateRangePicker } from '../inputs/DateRangePicker'
import { CategorySideTabItem } from '../tabs/CategorySideTabItem'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { linkedColumns } from '../unused/linkedColumns'
import { DateTimePicker } from '../wheel/DateTimePicker'
import { WheelPicker } from '../wheel/WheelPicker'
import { Sample } from './Sample'

/**
 * A node without children, which ends a branch of the tree. It takes the label alone, so the index
 * that map also passes is ignored.
 */
const leaf = (label: string) => ({ label })
/**
 * Two levels deep in every branch, province then city or district. That depth is the 2 given to
 * linkedColumns and the number of labels in area.
 */
const areas = [
  { label: '浙江省', children: ['杭州市', '宁波市', '绍兴市', '湖州市'].map(leaf) },
  { label: '福建省', children: ['福州市', '厦门市', '泉州市'].map(leaf) },
  { label: '上海市', children: ['黄浦区', '徐汇区', '静安区'].map(leaf) },
]
const categories = ['全部', '同事', '客户', '合作伙伴']

export function Pickers() {
  // Months count from 0 in Date, so this is 29 February 1996, a day that exists only in leap
  // years.
  const [birthday, setBirthday] = useState(new Date(1996, 1, 29))
  // Left undefined until a time is picked, which is the case initText is there for.
  const [start, setStart] = useState<Date>()
  // One label per column, outermost first, and each must exist in areas under the one before it.
  // The button joins them as 浙江省 杭州市.
  const [area, setArea] = useState(['浙江省', '杭州市'])
  const [picking, setPicking] = useState(false)
  // An index into categories. CategorySideTabItem is given setCategory directly, so it must call
  // back with the index.
  const [category, setCategory] = useState(0)
  return (
    <>
      <Sample title="DateTimePicker" row>
        <AppText>生日</AppText>
        <DateTimePicker time={birthday} titleText="生日选择" color={colors.main} onSelect={setBirthday} />
        <AppText>开播时间</AppText>
        <DateTimePicker
          time={start}
          format="YYYY-MM-DD HH:mm"
          initText="请选择"
          color={colors.main}
          onSelect={setStart}
        />
      </Sample>
      <Sample title="DateRangePicker" wide>
        <DateRangePicker onChange={() => toast('已选择')} />
      </Sample>
      <Sample title="WheelPicker" row>
        <TextButton label={area.join(' ')} onPress={() => setPicking(true)} />
        <WheelPicker
          visible={picking}
          title="所在地区"
          columns={linkedColumns(areas, 2)}
          chosen={area}
          onConfirm={chosen => {
            // Confirming stores the whole path and closes. Cancelling only closes, so area still
            // holds the last confirmed choice.
            setArea(chosen)
            setPicking(false)
          }}
          onCancel={() => setPicking(false)}
        />
      </Sample>
      <Sample title="CategorySideTabItem">
        <View style={styles.column}>
          {categories.map((name, index) => (
            <CategorySideTabItem
              key={name}
              data={{ item: { name, selcted: index === category }, index }}
              onPress={setCategory}
            />
          ))}
        </View>
      </Sample>
    </>
  )
}

/**
 * Keeps the column as wide as its items instead of stretching it across the card.
 */
const styles = StyleSheet.create({ column: { alignSelf: 'flex-start' } })
