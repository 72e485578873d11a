// Babel leaves `import()` alone unless a plugin asks; Jest cannot run it as it is.
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true)
  },
})
