/** A value in a script of ours. As escaped JSON it ends neither its text nor the script. */
export const quoted = (value: unknown): string =>
  JSON.stringify(value ?? '').replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`)

type OwnPage = {
  background: string
  style?: string
  /** our own text, without any value */
  body: string
  /** in order; values stand in them as `quoted` */
  scripts: string[]
}

const baseStyle = `
  html, body { margin: 0; height: 100%; overflow: hidden }
  #stage { position: absolute; inset: 0; width: 100%; height: 100% }
  #error { position: absolute; inset: 0; display: flex; align-items: center; justify-content: center; color: #767676; font: 14px sans-serif }
  [hidden] { display: none !important }`

/** A page that shows one thing, as large as its frame. `fail()` puts the words of `#error` in the place of `#stage`. */
export const ownPage = ({ background, style = '', body, scripts }: OwnPage) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>${baseStyle}${style}</style>
</head>
<body>
${body}
<script>
document.body.style.background = ${quoted(background)}
function fail() {
  document.getElementById('stage').hidden = true
  document.getElementById('error').hidden = false
}
</script>
${scripts.map((script) => `<script>${script}</script>`).join('\n')}
</body>
</html>`
