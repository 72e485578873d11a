// real: the calls go to the local identity service
export * from '../src/tokens'
