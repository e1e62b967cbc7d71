import { screen } from '@testing-library/react-native'
import { exampleGoods } from '../../../core/examples/exampleGoods'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { GoodsEditForm } from './GoodsEditForm'

test('goods that are collected are not called delivered, though their source is', () => {
  const record = exampleGoods({ addressType: 'merchant' })
  renderScreen(<GoodsEditForm record={record} productSpecList={[]} template={null} />)
  screen.getByText('到店商品')
  expect(screen.queryByText(/物流商品|运费模板/)).toBeNull()
})
