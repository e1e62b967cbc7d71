/** A picture that ships with the client, as a source for `Image`. */
declare module '*.webp' {
  const source: number
  export default source
}
