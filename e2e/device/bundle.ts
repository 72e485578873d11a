import { build } from 'esbuild'

/** The browser's half of these facilities, as one script that calls them `device`. */
export async function bundleTwins(facilities: string[]): Promise<string> {
  const { outputFiles } = await build({
    stdin: { contents: facilities.map((name) => `export * as ${name} from './${name}'`).join('\n'), resolveDir: 'libs/device/src' },
    resolveExtensions: ['.web.ts', '.ts'],
    bundle: true,
    write: false,
    globalName: 'device',
  })
  return outputFiles[0]!.text
}
