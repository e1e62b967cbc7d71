import { useState } from 'react'

/** Shows a page as loading while requests run: `during(request)` counts one, `status` fits the `Page`. */
export const useLoading = () => {
  const [running, setRunning] = useState(0)

  const during = async <Out>(request: Promise<Out>): Promise<Out> => {
    setRunning(count => count + 1)
    try {
      return await request
    } finally {
      setRunning(count => count - 1)
    }
  }

  return { status: running ? 'loading' : 'content', during } as const
}

export type During = ReturnType<typeof useLoading>['during']
