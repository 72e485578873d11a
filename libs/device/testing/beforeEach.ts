import { phone } from './phone'

beforeEach(() => phone.reset())
