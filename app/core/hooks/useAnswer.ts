import { type DependencyList, useLayoutEffect } from 'react'
import type { Answer } from '../call'
import { Model, useModel } from './Model'
import { type Screen, useScreen } from './useScreen'

interface Loaded<T> {
  /** Fits the `status` of a `Page`. */
  status: 'init' | 'content' | 'error'
  data?: T
  /** Why the request has failed. It may be empty. */
  message: string
}

class Request<T> extends Model<Loaded<T>> {
  constructor(
    private screen: Screen,
    public ask: () => Promise<Answer<T>>,
  ) {
    super({ status: 'init', message: '' })
  }

  reload = async (): Promise<void> => {
    this.set({ status: 'init' })
    try {
      const answer = await this.screen.latest(this.ask())
      if (answer)
        this.set(answer.success ? loaded(answer.data) : { status: 'error', message: answer.message })
    } catch (error) {
      this.set({ status: 'error', message: '' })
      throw error
    }
  }

  refresh = async (): Promise<void> => {
    const answer = await this.screen.latest(this.ask())
    if (answer?.success) this.set(loaded(answer.data))
    // This request has overtaken a load, whose own answer is dropped.
    else if (answer && this.state.status === 'init') this.set({ status: 'error', message: answer.message })
  }

  setData = (data: T): void => this.set({ data })
}

const loaded = <T>(data: T): Loaded<T> => ({ status: 'content', data, message: '' })

/**
 * Asks a service when the component mounts, and again when a dependency changes. The newest answer wins.
 * `reload` shows the page as loading meanwhile; `refresh` keeps what shows, also after a failure.
 */
export const useAnswer = <T>(ask: () => Promise<Answer<T>>, dependencies: DependencyList = []) => {
  const screen = useScreen()
  const [state, request] = useModel(() => new Request(screen, ask))
  useLayoutEffect(() => {
    request.ask = ask
  })
  useLayoutEffect(() => {
    request.reload()
  }, [request, ...dependencies])
  const { reload, refresh, setData } = request
  return { ...state, reload, refresh, setData }
}
