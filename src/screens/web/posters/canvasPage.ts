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

/** Sent with an `id`, and answered by `{ id, result }`, where a failure has no result. */
export type PageRequest =
  { readonly type: 'ping' } | { readonly type: 'load'; readonly uri: string } | ({ readonly type: 'paint' } & Painting)

/** The id under which the page says that it listens. */
export const READY = 0

// A text, since a phone's engine keeps no sources of functions; in the old syntax, for old web views.
export const canvasScript = `(function () {
  var pictures = {};

  function answer(id, result) {
    window.postMessage(JSON.stringify({ id: id, result: result }));
  }

  var painters = {
    rect: function (pen, it, scale) {
      if (it.shadow) {
        pen.shadowBlur = it.shadow.blur * scale;
        pen.shadowColor = it.shadow.color;
      }
      pen.fillStyle = it.color;
      pen.fillRect(it.x, it.y, it.width, it.height);
      if (it.outline) {
        pen.lineWidth = it.outline.width;
        pen.strokeStyle = it.outline.color;
        pen.strokeRect(it.x, it.y, it.width, it.height);
      }
    },
    text: function (pen, it) {
      pen.font = it.font;
      pen.fillStyle = it.color;
      pen.textAlign = it.align;
      pen.fillText(it.text, it.x, it.y, it.maxWidth);
    },
    picture: function (pen, it) {
      if (it.round) {
        pen.beginPath();
        pen.arc(it.x + it.width / 2, it.y + it.height / 2, it.width / 2, 0, 2 * Math.PI);
        pen.clip();
      }
      pen.imageSmoothingQuality = 'high';
      pen.drawImage(pictures[it.picture], it.x, it.y, it.width, it.height);
    }
  };

  var handlers = {
    ping: function (request) {
      answer(request.id, 'here');
    },
    load: function (request) {
      var picture = (pictures[request.id] = new Image());
      // A foreign picture that was loaded in any other way would forbid the export.
      if (request.uri.indexOf('data:') !== 0) picture.crossOrigin = 'anonymous';
      picture.onload = function () { answer(request.id, 'loaded'); };
      picture.onerror = function () { answer(request.id); };
      picture.src = request.uri;
    },
    paint: function (request) {
      var canvas = document.createElement('canvas');
      canvas.width = request.width * request.scale;
      canvas.height = request.height * request.scale;
      var pen = canvas.getContext('2d');
      pen.scale(request.scale, request.scale);
      request.commands.forEach(function (command) {
        pen.save();
        painters[command.kind](pen, command, request.scale);
        pen.restore();
      });
      answer(request.id, canvas.toDataURL());
      // iOS limits the memory of all canvases together, and is slow to collect them.
      canvas.width = canvas.height = 0;
      pictures = {};
    }
  };

  document.addEventListener('message', function (event) {
    var request = JSON.parse(event.data);
    try {
      handlers[request.type](request);
    } catch (error) {
      answer(request.id);
    }
  });
  answer(${READY}, 'ready');
})();`
