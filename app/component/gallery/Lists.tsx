import { emit } from '../../core/events'
import { w1 } from '../screenScale'
import { TextButton } from '../TextButton'
import { Sample } from './Sample'

const pages = { ListDemo: '分页、筛选、下拉刷新', ListBench: '一万行' }

/** Long lists need a screen of their own. */
export function Lists() {
  return (
    <Sample title="CYList">
      {Object.entries(pages).map(([name, label]) => (
        <TextButton
          key={name}
          label={label}
          margin={w1(8)}
          onPress={() => emit('NavView', { func: 'navigate', name, options: null })}
        />
      ))}
    </Sample>
  )
}
