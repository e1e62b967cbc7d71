let open = 0

/** Counts a request to the platform or its storage until it has ended. */
export const counted = async <T>(request: Promise<T>): Promise<T> => {
  open += 1
  try {
    return await request
  } finally {
    open -= 1
  }
}

export const hasOpenRequests = (): boolean => open > 0
