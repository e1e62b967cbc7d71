import { render, screen } from '@testing-library/react-native'
import { exampleGoods } from '../../core/examples/exampleGoods'
import { BY_WEIGHT, CHARGED, type ProductFreight } from '../../core/types/freight'
import { ProductFreightLine } from './ProductFreightLine'

test('goods sent by weight do not seem undeliverable before their specifications have loaded', () => {
  const answer: ProductFreight = {
    chargeType: BY_WEIGHT,
    chargerDetailList: [{ provinceCode: 'A', provinceName: '浙江', areaType: CHARGED, basicPrice: 800 }],
  }
  render(<ProductFreightLine data={exampleGoods()} quote={{ provinceCode: 'A', answer }} />)
  expect(screen.getByText('至 浙江 运费：¥8.00')).toBeTruthy()
})
