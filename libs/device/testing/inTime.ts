export * from '../src/inTime'
