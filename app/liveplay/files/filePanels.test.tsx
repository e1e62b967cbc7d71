import '../../../e2e/routes/nativeFakes'
import { render, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { liveApi } from '../api'
import { DataLibraryPanel } from './filePanels'

jest.mock('../native/liveModule', () => ({ jsToJava() {} }))

const hidden = Array.from({ length: 10 }, (_, i) => ({ id: i + 1, typeId: '-1' }))

test.each([
  ['the files behind it', [hidden, [{ id: 99, typeId: '3', title: '报价.pdf' }]], '报价'],
  ['an empty list where no other page comes', [hidden, hidden], '努力加载完成，但列表空空如也'],
])('after a page of hidden files the library shows %s', async (_, pages, text) => {
  const asked = jest
    .spyOn(liveApi, 'getFolderFileStatus')
    .mockImplementation(async ({ index }) => succeeded(pages[index - 1] as never, '', ''))
  asked.mockClear()
  render(<DataLibraryPanel userId="1" onPlace={() => {}} onClose={() => {}} />)
  await screen.findByText(text)
  expect(asked).toHaveBeenCalledTimes(2)
})
