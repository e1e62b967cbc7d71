import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { listen } from '../../core/events'
import { d } from '../../core/state'
import { SearchBar } from './SearchBar'
import { SearchHeader } from './SearchHeader'

const submit = (text: string) =>
  fireEvent(screen.getByPlaceholderText(/搜索/), 'submitEditing', { nativeEvent: { text } })

test('a search bar publishes its text before it announces it, and an emptied field shows all again', () => {
  const heard: (string | null)[] = []
  const stop = listen('search', () => heard.push(d.search))
  d.search = '茶'
  render(<SearchBar searchKey="search" bShowRightView />)
  fireEvent.changeText(screen.getByDisplayValue('茶'), ' 茶杯 ')
  submit(' 茶杯 ')
  fireEvent.press(screen.getByText('搜索'))
  fireEvent.changeText(screen.getByDisplayValue(' 茶杯 '), '')
  expect(heard).toEqual(['茶杯', '茶杯', ''])
  expect(screen.getByText('取消')).toBeTruthy()
  stop()
})

function Holder({ search }: { search: (text: string) => void }) {
  const [text, setText] = useState('')
  return (
    <SearchHeader inputText={text} onChangedContent={setText} search={search} clear={() => setText('')} />
  )
}

test('a search header lets blanks be typed, searches without outer ones and remembers a word once', async () => {
  d.favoriteSearchRecords = ['茶']
  const search = jest.fn()
  render(<Holder search={search} />)
  const field = screen.getByPlaceholderText('搜索')
  fireEvent.press(screen.getByText('搜索'))
  fireEvent.changeText(field, '春 ')
  expect(screen.getByDisplayValue('春 ')).toBeTruthy()
  fireEvent.changeText(field, '春 茶 ')
  submit('春 茶 ')
  fireEvent.press(screen.getByText('搜索'))
  expect(search.mock.calls).toEqual([['春 茶'], ['春 茶']])
  await waitFor(() => expect(d.favoriteSearchRecords).toEqual(['茶', '春 茶']))
  fireEvent.press(screen.getByLabelText('清空'))
  expect(field.props.value).toBe('')
  expect(screen.getByLabelText('扫一扫')).toBeTruthy()
})
