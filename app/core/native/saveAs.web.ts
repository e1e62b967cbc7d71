/** The browser's own download: the file lands in the user's folder of downloads. */
export const saveAs = (uri: string, name: string): void => {
  const link = document.createElement('a')
  link.href = uri
  link.download = name
  link.click()
}
