/** A browser keeps the questions in order by itself. */
export const askInTurn = <Answer>(ask: () => Promise<Answer>): Promise<Answer> => ask()
