const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other)

/**
 * Tells what a form has changed of the record that it has loaded. It saves no more than that, because others may
 * have saved the record meanwhile.
 */
export class Edits<T extends object> {
  private changed = new Set<keyof T>()

  /**
   * `together` lists fields that make sense only together, such as a province and its city: whoever changes one of
   * them keeps them all.
   */
  constructor(
    private loaded: T,
    private together: readonly (readonly (keyof T)[])[] = [],
  ) {}

  /**
   * The changes of the form, over the record as it is now. What was sent once counts as changed even if it is put
   * back, because a save whose answer was lost may have worked.
   */
  over(typed: T, fresh: T): T {
    const fields = Object.keys(fresh) as (keyof T)[]
    for (const field of fields) if (!isSame(typed[field], this.loaded[field])) this.changed.add(field)
    for (const group of this.together)
      if (group.some(field => this.changed.has(field))) for (const field of group) this.changed.add(field)
    const untouched = fields.filter(field => !this.changed.has(field))
    return { ...typed, ...Object.fromEntries(untouched.map(field => [field, fresh[field]])) }
  }
}
