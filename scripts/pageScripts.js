// A Babel plugin. Scripts for the pages in our web views are written as ordinary, type-checked functions, but Hermes
// keeps no function's source. So in a file `*.page.ts`, `pageScript(() => { … })` becomes its text at build time.

/** The oldest web view that the app meets understands this. */
const TARGET = 'ES2017'

module.exports = ({ types }) => ({
  name: 'page-scripts',
  visitor: {
    Program(program, { filename, file }) {
      if (!filename?.endsWith('.page.ts')) return
      program.traverse({
        CallExpression(call) {
          if (!call.get('callee').isIdentifier({ name: 'pageScript' })) return
          const [{ start, end }] = call.node.arguments
          const script = require('typescript').transpile(`(${file.code.slice(start, end)})()`, {
            target: TARGET,
            removeComments: true,
          })
          call.replaceWith(types.stringLiteral(script))
        },
      })
    },
  },
})
