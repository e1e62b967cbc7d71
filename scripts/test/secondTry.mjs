/** Up to this many failed tests get one more try, alone. More than that is no accident. */
const MOST_REPEATED = 5

const exactly = title => `^${title.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')}$`

/** Repeats the failed tests of a whole run by `run`, which takes a file and the pattern of a title. */
export const secondTry = async ({ passed, failed }, run) => {
  if (failed.length > MOST_REPEATED) return { passed, failed }
  const failedTwice = []
  for (const test of failed) {
    const again = /\.test\.tsx?$/.test(test.file) && (await run(test.file, exactly(test.title)))
    if (again && again.passed === 1 && !again.failed.length) {
      passed += 1
      console.log(`UNSTEADY, passed only at the second try: ${test.file}: ${test.title}`)
    } else failedTwice.push(test)
  }
  return { passed, failed: failedTwice }
}
