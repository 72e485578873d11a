import { Hono } from 'hono'
import { addresses } from './addresses'
import { config } from './data/config'
import { homeScreenOrder } from './data/homeScreenOrder'
import { store } from './data/store'

export const cms = new Hono()
  .basePath('/cms/v2/zano/app/ZANO')
  .get('/home-screen-order.json', (c) => c.json(homeScreenOrder(addresses(c))))
  .get('/store.json', (c) => c.json(store(addresses(c))))
  .get('/config.json', (c) => c.json(config(addresses(c))))
