export {}

declare module '../core/data' {
  interface Data {
    /** The team income in fen of which each user of this phone was told last, by user id. */
    toldTeamIncomes?: Record<string, number> | null
  }
}
