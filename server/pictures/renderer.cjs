// The child process that turns drawings into PNGs, one at a time. It ends with its parent.
const { Resvg } = require('@resvg/resvg-js')

process.on('message', ({ svg, width }) => {
  // Looking for the machine's fonts takes longer than most drawings.
  const font = { loadSystemFonts: svg.includes('<text') }
  const png = new Resvg(svg, { fitTo: { mode: 'width', value: width }, font }).render().asPng()
  process.send(png)
})
