/** The contract of each facility of the phone: the phone's file and its `.web` twin both keep it. */

/** Protected, device-bound storage for secrets. */
export interface Vault {
  read(key: string): Promise<string | null>
  write(key: string, text: string): Promise<void>
  remove(key: string): Promise<void>
}

/** Where the platform is reached when no setting names a host. */
export interface Address {
  origin: string
  /** Endpoint of the long-push socket. */
  push: string
}
