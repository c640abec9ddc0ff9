// The page that holds the canvas, and what the app may ask of it. It decides nothing: it loads pictures and paints.

export interface Box {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

export interface RectCommand extends Box {
  readonly kind: 'rect'
  readonly color: string
  readonly shadow?: { readonly blur: number; readonly color: string }
  readonly outline?: { readonly width: number; readonly color: string }
}

export interface TextCommand {
  readonly kind: 'text'
  readonly text: string
  readonly x: number
  /** The baseline. */
  readonly y: number
  readonly font: string
  readonly color: string
  readonly align: 'left' | 'center'
  /** A text that comes out wider is condensed. */
  readonly maxWidth: number
}

export interface PictureCommand extends Box {
  readonly kind: 'picture'
  /** The id of the request that loaded it. */
  readonly picture: number
  readonly round?: boolean
}

export type Command = RectCommand | TextCommand | PictureCommand

export interface Painting {
  readonly width: number
  readonly height: number
  /** Pixels of the finished picture for each unit of the commands. */
  readonly scale: number
  readonly commands: readonly Command[]
}

/** A loaded picture, and the size at which its pixels are read. */
export type Scan = Pick<PictureCommand, 'picture' | 'width' | 'height'>

/** Sent with an `id`, and answered by `{ id, result }`, where a failure has no result. */
export type PageRequest =
  | { readonly type: 'ping' }
  | { readonly type: 'load'; readonly uri: string }
  | ({ readonly type: 'paint' } & Painting)
  | ({ readonly type: 'scan' } & Scan)

/** The id under which the page says that it listens. */
export const READY = 0

export const canvasScript = pageScript(() => {
  const ready: typeof READY = 0
  const pictures = new Map<number, HTMLImageElement>()

  const answer = (id: number, result?: string) => window.postMessage(JSON.stringify({ id, result }))

  function load(id: number, uri: string) {
    const picture = new Image()
    pictures.set(id, picture)
    // A foreign picture that was loaded in any other way would forbid the export.
    if (!uri.startsWith('data:')) picture.crossOrigin = 'anonymous'
    picture.onload = () => answer(id, 'loaded')
    picture.onerror = () => answer(id)
    picture.src = uri
  }

  function paintRect(pen: CanvasRenderingContext2D, rect: RectCommand, scale: number) {
    const { x, y, width, height, shadow, outline } = rect
    if (shadow) {
      pen.shadowBlur = shadow.blur * scale
      pen.shadowColor = shadow.color
    }
    pen.fillStyle = rect.color
    pen.fillRect(x, y, width, height)
    if (outline) {
      pen.lineWidth = outline.width
      pen.strokeStyle = outline.color
      pen.strokeRect(x, y, width, height)
    }
  }

  function paintText(pen: CanvasRenderingContext2D, { text, x, y, font, color, align, maxWidth }: TextCommand) {
    pen.font = font
    pen.fillStyle = color
    pen.textAlign = align
    pen.fillText(text, x, y, maxWidth)
  }

  function paintPicture(pen: CanvasRenderingContext2D, { picture, x, y, width, height, round }: PictureCommand) {
    if (round) {
      pen.beginPath()
      pen.arc(x + width / 2, y + height / 2, width / 2, 0, 2 * Math.PI)
      pen.clip()
    }
    pen.imageSmoothingQuality = 'high'
    pen.drawImage(pictures.get(picture)!, x, y, width, height)
  }

  function paint({ width, height, scale, commands }: Painting) {
    const canvas = document.createElement('canvas')
    canvas.width = width * scale
    canvas.height = height * scale
    const pen = canvas.getContext('2d')!
    pen.scale(scale, scale)
    for (const command of commands) {
      pen.save()
      if (command.kind === 'rect') paintRect(pen, command, scale)
      else if (command.kind === 'text') paintText(pen, command)
      else paintPicture(pen, command)
      pen.restore()
    }
    const poster = canvas.toDataURL()
    // iOS limits the memory of all canvases together, and is slow to collect them.
    canvas.width = canvas.height = 0
    pictures.clear()
    return poster
  }

  function scan({ picture, width, height }: Scan) {
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    const pen = canvas.getContext('2d')!
    // Transparent pixels would read as black.
    paintRect(pen, { kind: 'rect', x: 0, y: 0, width, height, color: '#fff' }, 1)
    paintPicture(pen, { kind: 'picture', picture, x: 0, y: 0, width, height })
    const { data } = pen.getImageData(0, 0, width, height)
    let greys = ''
    for (let at = 0; at < data.length; at += 4) {
      greys += String.fromCharCode((data[at]! + 2 * data[at + 1]! + data[at + 2]!) >> 2)
    }
    canvas.width = canvas.height = 0
    pictures.clear()
    return btoa(greys)
  }

  document.addEventListener('message', (event) => {
    if (!(event instanceof MessageEvent)) return
    const request: PageRequest & { id: number } = JSON.parse(event.data)
    try {
      if (request.type === 'load') load(request.id, request.uri)
      else if (request.type === 'scan') answer(request.id, scan(request))
      else answer(request.id, request.type === 'paint' ? paint(request) : 'here')
    } catch {
      answer(request.id)
    }
  })
  answer(ready, 'ready')
})
