/** Serves the game's modules and pages to a tool, on any free port. It begins to listen when it is told to. */
import { createServer } from 'vite'
import { root } from './setup.js'

export const createToolServer = () =>
  createServer({ root, logLevel: 'error', server: { port: 0, host: '127.0.0.1', hmr: false, watch: null } })
