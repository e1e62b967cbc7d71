/** The platform loads every file of its feature folders, and finds these by itself (server/core/features.ts). */
const isFoundByPlatform = (file, name) =>
  file.startsWith('server/') && /(Endpoints|Controls|Pages?)$/.test(name)

const KINDS = {
  files: 'Unused file',
  exports: 'Unused export',
  types: 'Unused type',
  dependencies: 'Unused package',
  devDependencies: 'Unused package',
  unlisted: 'Package that package.json lacks',
}

/** An export is known by its file and its name; a file or a package by its name alone. */
const keyOf = (kind, file, name) => (kind === 'exports' || kind === 'types' ? `${file} ${name}` : name)

const keysOf = entry => {
  const [first, ...names] = entry.split(' ')
  return names.length ? names.map(name => `${first} ${name}`) : [first]
}

/** Takes the issues of knip's JSON report, and answers a message for each finding and each needless exception. */
exports.unusedProblems = (issues, exceptions) => {
  const excepted = Object.values(exceptions).flat().flatMap(keysOf)
  const findings = issues.flatMap(({ file, ...kinds }) =>
    Object.entries(kinds).flatMap(([kind, found]) =>
      found
        .filter(({ name }) => !(kind === 'exports' && isFoundByPlatform(file, name)))
        .map(({ name }) => ({ kind, key: keyOf(kind, file, name) })),
    ),
  )
  return [
    ...findings
      .filter(({ key }) => !excepted.includes(key))
      .map(({ kind, key }) => `${KINDS[kind] ?? kind}: ${key}`),
    ...excepted
      .filter(key => !findings.some(found => found.key === key))
      .map(key => `Needless exception: ${key}`),
  ]
}
