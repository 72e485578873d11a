import { execFile } from 'node:child_process'
import { promisify } from 'node:util'
import { build } from 'esbuild'

const tailwind = require.resolve('tailwindcss/lib/cli.js')

/** Builds the styles with the app's own tailwind.config.js. */
async function buildStyles(): Promise<string> {
  const content = './libs/**/*.{ts,tsx},./e2e/gallery/*.{ts,tsx}'
  const { stdout } = await promisify(execFile)(process.execPath, [tailwind, '-i', 'global.css', '--content', content], { maxBuffer: 1e7 })
  return stdout
}

async function buildScript(): Promise<string> {
  const settings = { NODE_ENV: 'development', EXPO_OS: 'web', EXPO_PUBLIC_IMAGE_URL: 'http://platform.test/images' }
  const { outputFiles } = await build({
    entryPoints: ['e2e/gallery/Gallery.tsx'],
    bundle: true,
    write: false,
    jsx: 'automatic',
    jsxImportSource: 'nativewind',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    loader: { '.js': 'jsx', '.ttf': 'dataurl', '.svg': 'dataurl', '.png': 'dataurl', '.webp': 'dataurl', '.wasm': 'dataurl' },
    define: { __DEV__: 'true', global: 'globalThis', 'process.env': JSON.stringify(settings) },
  })
  return outputFiles[0]!.text
}

/** Builds the gallery as one HTML page. Uses esbuild, because Metro would take as long as for the whole app. */
export async function buildGallery(): Promise<string> {
  const [styles, script] = await Promise.all([buildStyles(), buildScript()])
  const reset = 'html, body, #root { height: 100%; margin: 0 } #root { display: flex }'
  return `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>Gallery</title>
    <style>${reset}${styles}</style><div id="root"></div><script>${script.replaceAll('</script', '<\\/script')}</script></html>`
}
