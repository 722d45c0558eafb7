import { expect, it } from 'vitest'
import { faultsOf, unreadIn } from './settings.ts'

const secret = '0123456789abcdef'
const pair = { VITE_CONFIG_KEY: secret, VITE_CONFIG_VECTOR: secret }
/** Which of the values, between spaces, cannot work. */
const faulty = (name: string, values: string) =>
  values.split(' ').filter(value => faultsOf({ ...pair, [`VITE_${name}`]: value }).length > 0)

it.each([
  ['BACKEND', 'https://api.example.com/v1/ http://10.0.0.5:8080 //api.example.com /api api/ ./v1.2 api.php'],
  ['MEDIA', 'https://cdn.example.com http://localhost:8000'],
  ['PAGE_ADDRESS', 'https://example.com https://example.com/games/class/ https://example.com/class/index.html'],
  ['PLATFORM', 'dev H5_4399'],
  ['PACKAGE', 'rolm'],
  ['DEBUG_BACKEND', 'wx'],
  ['CONFIG_KEY', `${secret} ${secret}${secret}`],
  ['DEBUG_CODE', '>.>>>.>.> >>>>>>>>.'],
  ['ADS_WX', 'video=a-b,banner=2, splash='],
  ['ADS_ANDROID_SIX_K', 'splash=1'],
  ['ANALYTICS_DEBUG', 'https://example.com'],
  ['BACKEND_SIGN_IN_TT', 'sign_in'],
  ['EDITION', '2'],
])('%s may be empty, or %s', (name, values) => {
  expect(faulty(name, ` ${values}`)).toEqual([])
})

it.each([
  ['BACKEND', 'api.example.com api.example.com:80/v1 localhost:3000 10.0.0.5 htps://api.example.com https//example.com'],
  ['BACKEND', 'https:// https://https://api.example.com https://api.example,com'],
  ['MEDIA', 'cdn.example.com /media'],
  ['PAGE_ADDRESS', 'example.com/ https://example.com/games/class ./'],
  ['PLATFORM', 'H5_4398'],
  ['PACKAGE', 'vapett toString'],
  ['CONFIG_KEY', secret.slice(1)],
  ['CONFIG_VECTOR', secret + secret],
  ['DEBUG_CODE', '.>.>.>.>. >..>>>>>> >.>.>.>. >.>.>.>.x'],
  ['ADS_WX', 'vidoe=1 12345 video=1;banner=2'],
  ['EDITION', 'two'],
  ['TEST_MODE', 'true'],
  ['BACKEDN', 'https://api.example.com'],
])('%s cannot be %s', (name, values) => {
  expect(faulty(name, values)).toEqual(values.split(' '))
})

it('names all faults at once, and no secret', () => {
  const faults = faultsOf({ VITE_CONFIG_KEY: secret, VITE_PACKAGE: 'x', VITE_DEBUG_CODE: '.........' })
  expect(faults).toHaveLength(3)
  expect(faults.join()).not.toMatch(/0123|\.\.\./)
})

it.each([
  ['VITE_BACKEND=https://example.com\r\n  export VITE_MEDIA = "a: b" # VITE_X\n# VITE_PLATFORM', 0],
  ['VITE_BACKEND: https://example.com\nVITE_MEDIA https://example.com', 2],
  ['\uFEFFVITE_BACKEND=https://example.com', 1],
  [
    'BACKEND=https://example.com\n# VITE_BACKEND=\nVITE_BACKEND_INFO=a\nexport TEST_MODE = 1\nCHROMIUM=/usr/bin/chromium\nMEDIA=a\nVITE_MEDIA=$MEDIA',
    2,
  ],
  [Buffer.from('VITE_BACKEND=https://example.com', 'utf16le').toString(), 1],
])('of the file %j Vite would skip %i lines', (text, count) => {
  expect(unreadIn('.env', text)).toHaveLength(count)
})
