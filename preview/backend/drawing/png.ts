import { Resvg } from '@resvg/resvg-js'

const rendered = new Map<string, Uint8Array<ArrayBuffer>>()

function render(svg: string, width?: string) {
  const picture = new Resvg(svg, {
    fitTo: width ? { mode: 'width', value: Number(width) } : { mode: 'original' },
    // Texts are left out: the fonts for them are not on every machine.
    font: { loadSystemFonts: false },
  })
  return new Uint8Array(picture.render().asPng())
}

/** The drawing behind a link as a PNG, in the width that the link asks for. */
export function pngOf(svg: string, link: string) {
  const png = rendered.get(link) ?? render(svg, link.match(/resize,w_(\d{1,4})$/)?.[1])
  rendered.set(link, png)
  return png
}
