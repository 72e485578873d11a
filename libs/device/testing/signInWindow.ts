export * from '../src/signInWindow'
