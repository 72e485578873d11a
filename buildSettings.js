const { join } = require('node:path')

// a build without settings of its own is one for the local platform; never a mixture of both
if (!process.env.EXPO_PUBLIC_BASE_URL) process.loadEnvFile(join(__dirname, '.env.example'))
