import { reasonOr } from '../../core/answer'
import { posterCalls } from '../../core/calls/posters'
import { testUrlReal } from '../../core/fileDownload/document'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import type { RenderedPoster } from '../../core/types/poster'
import { type PosterChoice, posterOrder } from './posterOrder'

interface State {
  /** The poster is ordered, and has neither come nor failed. */
  isMaking: boolean
  /** The last answer. It comes before the picture is drawn, and says how large that will be. */
  poster: RenderedPoster | null
  /** Address of the picture; "" until it can be fetched. */
  url: string
  /** Why there is no poster. */
  failure: string
}

/** Milliseconds between two requests that ask whether the poster can be fetched, and the most requests. */
const PAUSE = 1000
const LOOKS = 60

const { poster_template_data } = service({ poster_template_data: posterCalls.poster_template_data })

/** Orders one poster from the platform, and waits until it can be fetched. */
export class PosterMaker extends Model<State> {
  private choice: PosterChoice = {}
  /** Number of the latest order. Answers to older ones are dropped. */
  private turn = 0

  constructor(private screen: Screen) {
    super({ isMaking: false, poster: null, url: '', failure: '' })
  }

  order = async (choice: PosterChoice): Promise<void> => {
    this.choice = choice
    const turn = ++this.turn
    const wanted = posterOrder(choice)
    this.set({ isMaking: Boolean(wanted), url: '', failure: '' })
    if (!wanted) return
    const { success, message, data } = await poster_template_data(wanted)
    if (this.isOver(turn)) return
    if (!success || !data) return this.fail(message)
    this.set({ poster: data })
    this.look(turn, data.url, LOOKS)
  }

  again = (): Promise<void> => this.order(this.choice)

  private isOver = (turn: number) => turn !== this.turn || this.screen.isGone

  private look(turn: number, url: string, left: number) {
    if (this.isOver(turn)) return
    testUrlReal(url, status => {
      if (this.isOver(turn)) return
      if (status === 200) this.set({ isMaking: false, url })
      else if (left > 1) this.screen.after(PAUSE, () => this.look(turn, url, left - 1))
      else this.fail()
    })
  }

  private fail(message?: string) {
    this.set({ isMaking: false, failure: reasonOr(message, '海报生成失败') })
  }
}
