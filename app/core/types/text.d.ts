/** The content of a file, put in place at build (scripts/textImports.cjs). */
declare module 'text:*' {
  const text: string
  export default text
}
