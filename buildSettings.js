const { join } = require('node:path')

// without build settings, use those of the local platform; never mix the two
if (!process.env.EXPO_PUBLIC_BASE_URL) process.loadEnvFile(join(__dirname, '.env.example'))
