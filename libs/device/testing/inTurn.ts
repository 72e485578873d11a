export * from '../src/inTurn'
