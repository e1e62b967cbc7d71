import { fireEvent, render, screen } from '@testing-library/react-native'
import { PayTypeList } from './PayTypeList'

test('a tap on the name of a way to pay chooses it', () => {
  const card = { id: '7', bank: '招商银行', bankCard: '6225880000001234' } as never
  const choose = jest.fn()
  const nothing = () => undefined
  render(
    <PayTypeList
      thirdPay={{}}
      cardPay={[card]}
      selectCallback={choose}
      onClose={nothing}
      addCard={nothing}
    />,
  )
  fireEvent.press(screen.getByText(/招商银行/))
  expect(choose).toHaveBeenCalledWith('card', card)
})
