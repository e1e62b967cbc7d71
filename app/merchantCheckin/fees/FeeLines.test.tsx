import { render, screen } from '@testing-library/react-native'
import { FeeLines } from './FeeLines'

test.each([
  ['no periods', [{ name: '企业入驻', fee: 298_000 }], ['企业入驻', '¥2980.00']],
  ['no lines', undefined, []],
])('a fee with %s still shows its total', (_, list, texts) => {
  const fee = {
    merchantType: 'merchant',
    type: 'renew',
    title: '',
    fee: 300_000,
    stepFee: 0,
    list,
  }
  render(<FeeLines title="续费金额" fee={fee} isFailed={false} onReload={() => undefined} />)
  const shown = screen.getAllByText(/./).map(one => one.props.children)
  expect(shown).toEqual(['续费金额', ...texts, '总计', '¥3000.00'])
})
