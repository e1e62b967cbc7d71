import { useState } from 'react'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import { ListCell } from '../lists/ListCell'
import { SelectableRow } from '../lists/SelectableRow'
import { Sample } from './Sample'

const demos = ['CYList', '瀑布流', '渐显标题', '骨架屏', 'PagedFlatList', 'ListFooter', 'LargeListView']

/** Long lists need a screen of their own. */
export function Lists() {
  const [isSelected, setSelected] = useState(false)
  return (
    <>
      <Sample title="按页加载">
        {demos.map(name => (
          <ListCell key={name} title={name} onPress={() => openView('ListDemo', { name })} />
        ))}
      </Sample>
      <Sample title="选择商品">
        <ListCell
          title="GoodsChooser"
          onPress={() =>
            openFor('ChoosePosterProduct', { storeCode: 'M1001' }).then(codes => codes && toast(codes))
          }
        />
      </Sample>
      <Sample title="SelectableRow" wide>
        <SelectableRow label="苹果" isSelected={isSelected} onToggle={() => setSelected(!isSelected)}>
          <ListCell title="苹果" />
        </SelectableRow>
      </Sample>
      <Sample title="一万行">
        <ListCell title="长列表" onPress={() => openView('ListBench', null)} />
      </Sample>
    </>
  )
}
