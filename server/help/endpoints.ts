import { type HelpQuestion, type HelpType, helpCalls, type Verdict } from '../../app/notice/help/calls'
import { answers } from '../core/answers'
import { isOf } from '../core/filters'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { piece } from '../core/world'
import { helpTypes, questions, type StoredQuestion } from './questions'

/** By "user id:question id". */
const verdicts = piece(() => new Map<string, Verdict>())

const findQuestion = (id?: string) =>
  questions.find(one => one.id === id) ?? refuse('问题不存在', 'question.unknown')

const showQuestion = ({ id, title }: StoredQuestion): HelpQuestion => ({ id, title })

const solutionKind = ({ sources }: StoredQuestion) =>
  sources.some(({ type }) => type === 'video') ? 'video' : 'graphic'

export const helpEndpoints = answers(helpCalls, {
  getDataByRole({ classify, role, pcode, dataType, ...paging }) {
    const parent = classify === 'firstType' ? '' : pcode
    const found: (HelpType | HelpQuestion)[] =
      classify === 'data'
        ? questions.filter(one => one.type === pcode && isOf(dataType, solutionKind(one))).map(showQuestion)
        : helpTypes.filter(one => one.parent === parent && isOf(role, one.role))
    return pageOf(found, paging)
  },

  /** The first question of each type. */
  getDataByRoleNoLimit: ({ role }) =>
    helpTypes
      .filter(one => isOf(role, one.role))
      .flatMap(({ code }) => questions.find(one => one.type === code) ?? [])
      .map(showQuestion),

  getQuestionDetail({ id }, { world, visitor }) {
    const question = findQuestion(id)
    const status = verdicts(world).get(`${visitor?.id}:${question.id}`) ?? '0'
    return { id: question.id, sources: question.sources, userOptions: { status } }
  },

  operationHandle({ questionId, operation }, { world, user }) {
    const key = `${user.id}:${findQuestion(questionId).id}`
    if (operation !== '1' && operation !== '2') return refuse('请选择是否解决')
    if (verdicts(world).has(key)) refuse('不能重复选择')
    verdicts(world).set(key, operation)
    return null
  },
})
