export * from '../src/distance'
