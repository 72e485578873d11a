/** Returns a value as a literal for an inline script. Escaped, so that it cannot end the string or the script element. */
export const toScriptLiteral = (value: unknown): string =>
  JSON.stringify(value ?? '').replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`)

type HtmlPage = {
  background: string
  style?: string
  /** static HTML, without inserted values */
  body: string
  /** run in this order; insert values only with `toScriptLiteral` */
  scripts: string[]
}

const baseStyle = `
  html, body { margin: 0; height: 100%; overflow: hidden }
  #stage { position: absolute; inset: 0; width: 100%; height: 100% }
  #error { position: absolute; inset: 0; display: flex; align-items: center; justify-content: center; color: #767676; font: 14px sans-serif }
  [hidden] { display: none !important }`

/** Builds an HTML page whose `#stage` element fills the view. Scripts can call `fail()` to show `#error` instead. */
export const buildHtmlPage = ({ background, style = '', body, scripts }: HtmlPage) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>${baseStyle}${style}</style>
</head>
<body>
${body}
<script>
document.body.style.background = ${toScriptLiteral(background)}
function fail() {
  document.getElementById('stage').hidden = true
  document.getElementById('error').hidden = false
}
</script>
${scripts.map((script) => `<script>${script}</script>`).join('\n')}
</body>
</html>`
