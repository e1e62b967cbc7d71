import { dialogs } from '../core/dialog'
import type { SourceRecord } from '../core/types/source'
import { editSource } from './sourceCommands'

test.each([
  ['estate', []],
  ['logistics', ['修改货源提示']],
] as const)('the editor of a source of the kind %s asks %j first', (typeCode, questions) => {
  editSource({ typeCode } as SourceRecord, '货源')
  expect(dialogs().map(({ title }) => title)).toEqual(questions)
})
