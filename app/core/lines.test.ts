/*
 * Checks how the client settles on a network line, forgets a choice that no longer fits, judges a
 * line's health and reads the encrypted list. Choice and list live in storage, which is therefore
 * emptied before each test. Health is asked of real local servers, and the list is encrypted here
 * with the page's own key.
 */
import { createCipheriv } from 'node:crypto'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { readLineList } from './line-list'
import { builtinNodeList, checkLine, chooseLine, chosenLine, storedLines } from './lines'
import { pageSettings } from './settings'
import { emptyStorage } from './storage.fake'

beforeEach(emptyStorage)

test('the first line is in use until another is chosen, also one that is given by its bare domain', () => {
  expect(chosenLine()).toBe('http://localhost:4100')
  expect(storedLines()).toEqual(builtinNodeList.data)
  chooseLine(['12', '节点12', 'Node-12', 'lines.example'])
  expect(chosenLine()).toBe(`https://${pageSettings.linesSubdomain}.lines.example`)
  // Two texts instead of four fail `isNodeRow`, and one such row makes the whole stored list count
  // as unreadable.
  localStorage.setItem('nodeList', '[["1","broken"]]')
  expect(storedLines()).toEqual(builtinNodeList.data)
})

test.each([
  ['that this client no longer has', () => localStorage.setItem('builtinLines', 'https://gone.example https://old.example')],
  ['that a former client didn’t note', () => localStorage.removeItem('builtinLines')],
])('a choice among lines %s is forgotten', (_, update) => {
  // Notes the present built-in lines first; otherwise the next `chosenLine` would find no note and
  // drop the `baseUrl` set below.
  storedLines()
  localStorage.setItem('baseUrl', 'https://gone.example')
  expect(chosenLine()).toBe('https://gone.example')
  update()
  expect(chosenLine()).toBe('http://localhost:4100')
  expect(localStorage.getItem('nodeList')).toBeNull()
})

test('a real service has no open line, whatever was chosen before', () => {
  storedLines()
  chooseLine(['12', '节点12', 'Node-12', 'http://lines.example'])
  expect(chosenLine()).toBe('http://lines.example')
  const { lines } = pageSettings.service
  onTestFinished(() => { pageSettings.service.lines = lines })
  pageSettings.service.lines = ['https://a.example']
  // The note matches the new lines, so nothing is forgotten: it is the scheme check alone that
  // turns the stored http address down.
  localStorage.setItem('builtinLines', 'https://a.example')
  expect(chosenLine()).toBe('https://a.example')
})

test.each([
  [200, '{"code":200}', 200], [200, '{"code":"200"}', 200], [200, '{"code":500}', 500], [200, '<html>', 500], [502, '{"code":200}', 'unknown'],
])('a line that answers %i %s is %s', async (status, body, health) => {
  const server = createServer((_, response) => response.writeHead(status).end(body)).listen(0)
  const address = `http://localhost:${(server.address() as AddressInfo).port}`
  expect(await checkLine(address)).toBe(health)
  server.close()
  // Ends connections that fetch may have kept, so the second check must connect anew and fails.
  server.closeAllConnections()
  expect(await checkLine(address)).toBe('unknown')
})

function encrypt(list: string) {
  const cipher = createCipheriv('aes-256-cbc', pageSettings.linesKey, pageSettings.linesVector)
  return cipher.update(list, 'utf8', 'base64') + cipher.final('base64')
}

test('the encrypted list replaces the lines when it is another version and can be read, without its broken rows', async () => {
  // Row 7 loses its fifth field, 9 has two fields instead of four, 10 has a scheme without a host,
  // and the last comma leaves an empty row.
  const data = encrypt('7|节点05|Node-05|lines.example|200,9|节点07,10|节点08|Node-08|http://,8|节点06|Node-06|https://b.example,')
  expect(await readLineList({ data, version: '2' })).toEqual([
    ['7', '节点05', 'Node-05', 'lines.example'], ['8', '节点06', 'Node-06', 'https://b.example'],
  ])
  expect(await readLineList({ data, version: pageSettings.linesVersion })).toBeUndefined()
  expect(await readLineList({ data: `${data.slice(4)}AAA`, version: '2' })).toBeUndefined()
  // A list without one usable row gives undefined, not an empty list.
  expect(await readLineList({ data: encrypt('9|节点07,'), version: '2' })).toBeUndefined()
})
