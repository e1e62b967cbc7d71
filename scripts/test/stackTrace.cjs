/**
 * Stands for the package `stacktrace-js`, by which jest-expo finds the folder of a module. That one drops the
 * parentheses of a path, so that no test ran in a folder such as "brightloom (1)".
 */
exports.getSync = () => {
  const { prepareStackTrace } = Error
  Error.prepareStackTrace = (_, calls) => calls
  const calls = new Error().stack
  Error.prepareStackTrace = prepareStackTrace
  return calls.map(call => ({ fileName: call.getFileName() ?? '' }))
}
