export * from '../src/orAfter'
