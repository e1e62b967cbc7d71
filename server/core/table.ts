/**
 * Reads records from a table written as text, one record a line, its columns divided by "|". The demo data
 * stands in such tables, so that a reader sees it at a glance.
 */
export const table = <Column extends string>(
  columns: readonly Column[],
  text: string,
): Record<Column, string>[] =>
  text
    .trim()
    .split('\n')
    .map(line => {
      const cells = line.split('|').map(cell => cell.trim())
      if (cells.length !== columns.length) throw new Error(`${cells.length} columns: ${line}`)
      return Object.fromEntries(columns.map((column, place) => [column, cells[place]])) as Record<
        Column,
        string
      >
    })

/** The words of a cell, or of a text in general. */
export const words = (text: string): string[] => text.split(/\s+/).filter(Boolean)
