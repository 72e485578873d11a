// Makes Babel transform `import()`, which Jest cannot run.
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', true)
  },
})
