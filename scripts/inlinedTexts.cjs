const { createHash } = require('node:crypto')
const { existsSync, readFileSync } = require('node:fs')
const { join } = require('node:path')

const INLINED = ['app/component/places/page.css', 'app/component/places/page.js', 'app.json']

/**
 * Names the content of the files that get compiled into modules as texts. The caches of Metro and Jest know a module by
 * its own content alone, so this has to be in their keys.
 */
const key = createHash('sha1')
for (const file of INLINED.map(name => join(__dirname, '..', name)).filter(existsSync))
  key.update(readFileSync(file))
module.exports = key.digest('hex')
