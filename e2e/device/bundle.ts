import { build } from 'esbuild'

/** Bundles the browser versions of these modules of libs/device into a script with the global `device`. */
export async function bundleBrowserVersions(modules: string[]): Promise<string> {
  const { outputFiles } = await build({
    stdin: { contents: modules.map((name) => `export * as ${name} from './${name}'`).join('\n'), resolveDir: 'libs/device/src' },
    resolveExtensions: ['.web.ts', '.ts'],
    bundle: true,
    write: false,
    globalName: 'device',
  })
  return outputFiles[0]!.text
}
