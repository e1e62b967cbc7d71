/** Babel, for Jest, which cannot run `import()`: the file is required instead, a moment later. */
module.exports = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      const [file] = call.node.arguments
      call.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${file}))`)
    },
  },
})
