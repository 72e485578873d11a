/*
 * Serves three content documents as JSON under one base path, passing each the base URLs of the
 * current request for its links.
 */
import { Hono } from 'hono'
import { baseUrls } from './baseUrls'
import { config } from './data/config'
import { homeScreenOrder } from './data/homeScreenOrder'
import { store } from './data/store'

export const cms = new Hono()
  .basePath('/cms/v2/zano/app/ZANO')
  .get('/home-screen-order.json', (c) => c.json(homeScreenOrder(baseUrls(c))))
  .get('/store.json', (c) => c.json(store(baseUrls(c))))
  .get('/config.json', (c) => c.json(config(baseUrls(c))))
