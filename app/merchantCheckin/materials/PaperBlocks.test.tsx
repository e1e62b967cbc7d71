import '../../../e2e/routes/nativeFakes'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { materialsOf } from './materialRules'
import { PaperBlocks } from './PaperBlocks'

test('a tap sees an address that was located after the form was drawn', () => {
  const place = { addr: '' }
  const onComplete = jest.fn()
  render(
    <PaperBlocks
      checkinType="merchant"
      values={materialsOf(null)}
      onChange={() => {}}
      label="提交审核"
      problem={() => (place.addr ? '' : '请定位地址')}
      onComplete={onComplete}
    />,
  )
  place.addr = '文三路 1 号'
  fireEvent.press(screen.getByText('提交审核'))
  expect(onComplete).toHaveBeenCalled()
})
