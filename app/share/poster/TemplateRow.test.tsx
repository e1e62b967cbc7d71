import { fireEvent, render, screen } from '@testing-library/react-native'
import { GroundRow } from './TemplateRow'

test('a template without a picture can be chosen like the others', () => {
  const template = { id: '1', templateName: '暖阳', templateType: 'merchantEvent', templateCode: 'warm' }
  const choose = jest.fn()
  render(<GroundRow templates={[template]} selected="" onSelect={choose} />)
  fireEvent.press(screen.getByLabelText('暖阳'))
  expect(choose).toHaveBeenCalledWith('warm')
})
