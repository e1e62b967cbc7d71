/** Thrown by a handler: the client gets the status, the result code and the message. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly resultCode: string,
    message: string,
    readonly data: unknown = null,
  ) {
    super(message)
  }
}

/** Refuses what the caller asked for, with a message that the client shows as it stands. */
export const refuse = (message: string, resultCode = 'request.refused'): never => {
  throw new Refusal(400, resultCode, message)
}
