const { join } = require('node:path')

// without a platform's URL, use all settings of the local platform. `EXPO_PUBLIC_BASE_URL` decides, so that the two are not mixed
if (!process.env.EXPO_PUBLIC_BASE_URL) process.loadEnvFile(join(__dirname, '.env.example'))
