const { readFileSync } = require('node:fs')
const { dirname } = require('node:path')

const PREFIX = 'text:'

/** Babel: `import page from 'text:./page.js'` brings the content of a file as a text. */
module.exports = ({ types }) => ({
  visitor: {
    ImportDeclaration(path, { filename }) {
      const name = path.node.source.value
      if (!name.startsWith(PREFIX)) return
      const file = require.resolve(name.slice(PREFIX.length), { paths: [dirname(filename)] })
      const text = types.stringLiteral(readFileSync(file, 'utf8'))
      const variable = types.variableDeclarator(path.node.specifiers[0].local, text)
      path.replaceWith(types.variableDeclaration('const', [variable]))
    },
  },
})
