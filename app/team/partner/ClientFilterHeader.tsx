import { View } from 'react-native'
import { DateRangeBar } from '../../component/inputs/DateRangeBar'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Days } from '../calls'
import { look } from '../look'
import { SearchEntryBar } from '../ranking/SearchEntryBar'

interface Props {
  placeholder?: string
  /** A keyword was submitted; null when it is empty, or when the field was cleared. */
  onSearch: (searchKey: string | null) => void
  /** Called in place of `onSearch` when the field was cleared. */
  onClear?: () => void
  /** The user has chosen a period. Without this function there is no choice of one. */
  onDays?: (days: Days) => void
}

/** The search field and the period above a list of customers. */
export function ClientFilterHeader({
  placeholder = '输入关键字',
  onSearch,
  onClear = () => onSearch(null),
  onDays,
}: Props) {
  return (
    <View style={look.band}>
      <SearchEntryBar
        isInput
        autoFocus={false}
        placeholder={placeholder}
        search={text => onSearch(text || null)}
        onChangedContent={text => text || onClear()}
      />
      {onDays && (
        <View style={look.conditions}>
          <AppText style={[look.note, look.fill]}>最近7天记录</AppText>
          <DateRangeBar
            tintColor={colors.hint}
            onChange={(beginDate, endDate) => onDays({ beginDate, endDate })}
          />
        </View>
      )}
    </View>
  )
}
