import { hostModule } from './hostModule'

/** The messaging service, which only the host application can reach. */
export interface ImClient {
  imLogin(userId: string, password: string): void
  imLogOut(): void
}

export const imNative = hostModule<ImClient>('OpenNativeModule', {
  imLogin: () => undefined,
  imLogOut: () => undefined,
})
