import { useState } from 'react'
import { toast } from '../../core/toast'
import { AutoGrowTextInput } from '../inputs/AutoGrowTextInput'
import { AutoHeightTextInput } from '../inputs/AutoHeightTextInput'
import { CountedTextInput } from '../inputs/CountedTextInput'
import { SearchBar } from '../search/SearchBar'
import { SearchHeader } from '../search/SearchHeader'
import { SearchInputBar } from '../search/SearchInputBar'
import { Sample } from './Sample'

const find = (text: string) => toast(text ? `搜索「${text}」` : '显示全部')

export function Inputs() {
  const [key, setKey] = useState('')
  const [word, setWord] = useState('')
  return (
    <>
      <Sample title="SearchBar" wide>
        <SearchBar search={find} autoFocus={false} bShowRightView />
      </Sample>
      <Sample title="SearchInputBar" wide>
        <SearchInputBar
          searchKey={key || null}
          onChangedContent={setKey}
          search={find}
          placeholderString="请输入商品标题"
          isShowButton
        />
      </Sample>
      <Sample title="SearchHeader" wide>
        <SearchHeader inputText={word} onChangedContent={setWord} search={find} clear={() => setWord('')} />
      </Sample>
      <Sample title="AutoGrowTextInput">
        <AutoGrowTextInput placeholder="商品描述" fontSize={16} />
      </Sample>
      <Sample title="AutoHeightTextInput">
        <AutoHeightTextInput placeholder="随内容增高" maxLength={500} />
      </Sample>
      <Sample title="IntroTextArea · ServiceIntroInput">
        <CountedTextInput maxLength={50} />
      </Sample>
    </>
  )
}
