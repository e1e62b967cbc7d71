const isSame = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other)

/**
 * Tells what a form has changed of the record that it has loaded. It saves no more than that, because others may
 * have saved the record meanwhile.
 */
export class Edits<T extends object> {
  private changed = new Set<keyof T>()
  private lists: [keyof T, ListEdits<Entry>][]

  /**
   * `together` lists fields that make sense only together, such as a province and its city: whoever changes one of
   * them keeps them all. `lists` names the lists of which each entry counts by itself, such as pictures, with the
   * number of entries that they can hold.
   */
  constructor(
    private loaded: T,
    private together: readonly (readonly (keyof T)[])[] = [],
    lists: { [Field in keyof T]?: number } = {},
  ) {
    this.lists = (Object.keys(lists) as (keyof T)[]).map(field => [
      field,
      new ListEdits(loaded[field] as Entry[], lists[field]),
    ])
  }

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
    const merged = this.lists.map(([field, edits]) => [
      field,
      edits.over(typed[field] as Entry[], fresh[field] as Entry[]),
    ])
    return {
      ...typed,
      ...Object.fromEntries(untouched.map(field => [field, fresh[field]])),
      ...Object.fromEntries(merged),
    }
  }
}

/** An address, or a record that its code tells from others. */
type Entry = string | { code?: string | number | null }

const codeOf = (entry: Entry) => (typeof entry === 'string' ? entry : String(entry.code))
/** Each code with the number of equal ones before it: what stands in a list twice counts as two entries. */
const codesIn = (list: Entry[]) => {
  const codes = list.map(codeOf)
  return codes.map((code, i) => `${code} ${codes.slice(0, i).filter(one => one === code).length}`)
}
const byCode = <T extends Entry>(list: T[]) => new Map(codesIn(list).map((code, i) => [code, list[i]]))

/** Tells which entries a form has added to a list and taken away. */
export class ListEdits<T extends Entry> {
  private changed = new Set<string>()
  private isUntouched = true

  /** `contentOf` answers what the form can change within an entry. */
  constructor(
    private loaded: T[],
    private most = Number.POSITIVE_INFINITY,
    private contentOf: (entry: T) => unknown = () => true,
  ) {}

  /**
   * The list as it is now with the changes of the form, which decides on the order if it has changed anything. Where
   * both together are too many, the last that others have added is left out.
   */
  over(typed: T[], fresh: T[]): T[] {
    this.isUntouched &&= isSame(typed.map(codeOf), this.loaded.map(codeOf))
    const inOrder = this.isUntouched ? [fresh, typed] : [typed, fresh]
    const codes = [...new Set([...inOrder, this.loaded].flatMap(codesIn))]
    const [former, own, present] = [this.loaded, typed, fresh].map(byCode)
    const contentIn = (list: Map<string, T>, code: string) => {
      const entry = list.get(code)
      return entry && this.contentOf(entry)
    }
    for (const code of codes)
      if (!isSame(contentIn(own, code), contentIn(former, code))) this.changed.add(code)
    return codes
      .map(code => (this.changed.has(code) ? own : present).get(code))
      .filter(entry => entry !== undefined)
      .slice(0, Math.max(this.most, fresh.length))
  }
}
