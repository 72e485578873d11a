import { Hono } from 'hono'

/** Replaces the script of HDRelay, a webcam service. Shows an image instead of a video. */
const script = (platform: string) => `window.HDRelay = {
  create: function (options) {
    var picture = new Image()
    picture.src = '${platform}/media/cameras/cindora/coaster.jpg'
    picture.alt = options.id
    picture.style = 'width: 100%; height: 100%; object-fit: contain'
    document.getElementById(options.target).append(picture)
  }
}`

export const relay = new Hono().get('/relay/js/hdrelay.js', (c) =>
  c.body(script(new URL(c.req.url).origin), 200, { 'Content-Type': 'text/javascript' }),
)
