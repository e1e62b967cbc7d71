import { documentCalls, type LessonRecord } from '../../../core/calls/documents'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { isVideo } from '../../../core/utils/mediaAddress'
import { Pager } from '../../../large_list/Pager'
import { loadedOf } from '../../../large_list/PagerList'
import { begin, type Paging } from '../../../large_list/paging'

const { promoter_biz_doc_page_filter } = service(documentCalls)

type Kind = 'audio' | 'video'

export const kindOf = ({ source }: LessonParams): Kind => (isVideo(source?.uri) ? 'video' : 'audio')
export const otherKindOf = (lesson: LessonParams): Kind => (kindOf(lesson) === 'video' ? 'audio' : 'video')

const loadLessons = (page: number, limit: number, kind: Kind) =>
  promoter_biz_doc_page_filter(d.user?.promoter === 1 ? 'promoter' : 'all', page, limit, kind)

export interface LessonParams {
  source?: { uri: string }
  icon?: string
  titleStr?: string
}

interface State {
  lesson: LessonParams
  /** The number of lessons chosen so far. It is the `key` of the player, so that each lesson gets a new one. */
  choices: number
  refreshing: boolean
  related: Paging<LessonRecord>
  recommended: LessonRecord[]
}

/** The state of the lesson screen: the lesson that plays, more of its kind, and some of the other kind. */
export class Lessons extends Model<State> {
  pager = new Pager<LessonRecord>(
    async page => loadedOf(await loadLessons(page, 10, kindOf(this.state.lesson))),
    related => this.set({ related }),
    { first: 0 },
  )

  constructor(
    private screen: Screen,
    lesson: LessonParams,
  ) {
    super({ lesson, choices: 0, refreshing: false, related: begin(0), recommended: [] })
  }

  load = async (clear = false): Promise<void> => {
    if (clear) this.set({ recommended: [] })
    const [answer] = await Promise.all([
      this.screen.latest(loadLessons(0, 8, otherKindOf(this.state.lesson))),
      this.pager.refresh(clear),
    ])
    if (answer?.success) this.set({ recommended: answer.data.list })
  }

  pull = async (): Promise<void> => {
    if (this.state.refreshing) return
    this.set({ refreshing: true })
    await this.load()
    this.set({ refreshing: false })
  }

  choose = ({ url, icon, title }: LessonRecord): void => {
    const former = this.state.lesson
    const lesson = { source: { uri: url }, icon, titleStr: title }
    this.set({ lesson, choices: this.state.choices + 1 })
    if (kindOf(lesson) !== kindOf(former)) this.load(true)
  }
}
