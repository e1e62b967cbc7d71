import { createContext } from 'react'

/** Follows one picture of a captured view until it shows. */
export class PictureLoad {
  private state: 'loading' | 'here' | 'broken' = 'loading'
  private waiting: (() => void)[] = []

  constructor(
    private reload: () => void,
    private isOptional: boolean,
  ) {}

  get isHere(): boolean {
    return this.state === 'here'
  }

  begin = (): void => {
    this.state = 'loading'
  }

  end = (isHere: boolean): void => {
    this.state = isHere ? 'here' : 'broken'
    for (const done of this.waiting.splice(0)) done()
  }

  /** Resolves once the picture shows, or has left the view. One that is broken is loaded again. */
  shown = async (): Promise<void> => {
    if (this.isHere) return
    if (this.state === 'broken') {
      this.begin()
      this.reload()
    }
    await new Promise<void>(done => this.waiting.push(done))
    if (!this.isHere && !this.isOptional) throw new Error('a picture did not load')
  }
}

/** The pictures of each captured view around a component, the outermost first. */
export const CapturedPictures = createContext<readonly Set<PictureLoad>[]>([])
