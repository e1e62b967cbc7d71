import { piece, type World } from '../core/world'
import type { Article } from './articles'

const readings = piece(() => new Map<number, number>())

export const readingOf = (world: World, { id, reading }: Article): number =>
  readings(world).get(id) ?? reading

export const countReading = (world: World, article: Article): void => {
  readings(world).set(article.id, readingOf(world, article) + 1)
}
