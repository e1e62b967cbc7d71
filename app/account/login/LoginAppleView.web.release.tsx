/** A browser has no Apple sign-in, and a release no stand-in for it. */
export const isAppleOffered = false

export default function LoginAppleView() {
  return null
}
