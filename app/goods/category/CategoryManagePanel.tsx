import Trash from 'lucide-react-native/icons/trash'
import { Press } from '../../component/buttons/Press'
import { Card } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import type { Category } from '../../core/types/category'
import { CategoryRow } from './CategoryRow'

interface Props {
  typeList: Category[]
  allCount: number
  /** Number of goods without a category. */
  otherCount: number
  onDelete: (category: Category) => void
}

/** Categories with their counts, each of which can be deleted. */
export function CategoryManagePanel({ typeList, allCount, otherCount, onDelete }: Props) {
  return (
    <Card>
      <CategoryRow name="全部" count={allCount} />
      {typeList.map(category => (
        <CategoryRow key={category.code} name={category.name} count={category.count ?? 0}>
          <Press
            onPress={() => onDelete(category)}
            accessibilityLabel={`删除${category.name}`}
            hitSlop={w1(14)}
          >
            <Trash size={w1(18)} color={colors.hint} />
          </Press>
        </CategoryRow>
      ))}
      <CategoryRow name="其他" count={otherCount} />
    </Card>
  )
}
