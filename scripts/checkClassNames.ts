import ts from 'typescript'

const files = ts.sys.readDirectory('.', ['.ts', '.tsx'], ['node_modules', '**/*.test.*'], ['src', 'libs', 'e2e'])
const sources = files.map((file) => ts.createSourceFile(file, ts.sys.readFile(file) ?? '', ts.ScriptTarget.Latest, true))

/** Components that our code registers with NativeWind. In a browser, it silently ignores the class names of all others from packages. */
const registered = new Set(sources.flatMap(({ text }) => [...text.matchAll(/cssInterop\(([\w.]+)/g)].map(([, component]) => component)))

/** Names that the file imports from packages such as `react-native` and `expo-image`. Our own components pass their class names on. */
function namesFromPackages(source: ts.SourceFile) {
  const imports = source.statements.filter(ts.isImportDeclaration)
  const ofPackages = imports.filter(({ moduleSpecifier }) => /^'(@expo|@react|expo|react)/.test(moduleSpecifier.getText()))
  return ofPackages.flatMap(({ importClause }) => {
    const named = importClause?.namedBindings
    return [importClause?.name?.text, ...(named && ts.isNamedImports(named) ? named.elements.map(({ name }) => name.text) : [])]
  })
}

const faults = sources.flatMap((source) => {
  const names = namesFromPackages(source)
  const found: string[] = []
  const visit = (node: ts.Node) => {
    if (ts.isJsxOpeningElement(node) || ts.isJsxSelfClosingElement(node)) {
      const tag = node.tagName.getText()
      const hasClasses = node.attributes.properties.some((attribute) => /className$/i.test(attribute.name?.getText() ?? ''))
      if (hasClasses && names.includes(tag.split('.')[0]) && !registered.has(tag)) {
        const line = source.getLineAndCharacterOfPosition(node.getStart()).line + 1
        found.push(`${source.fileName}:${line} sets a className on ${tag}, which ignores it: set it on a View, or call cssInterop`)
      }
    }
    node.forEachChild(visit)
  }
  visit(source)
  return found
})
if (faults.length) {
  console.error(faults.join('\n'))
  process.exitCode = 1
}
