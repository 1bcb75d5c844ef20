/*
 * Runs `launchChromium` on a script that writes one line to its error output and exits, and
 * expects that line in the error that `remote` rejects with.
 */
import { mkdtempSync, writeFileSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { launchChromium } from './launch-chromium'

// the browser is a shell script
test.skipIf(process.platform === 'win32')('a browser that ends without a window has its own reason told', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'chromium-'))
  onTestFinished(() => rm(folder, { recursive: true }))
  const program = join(folder, 'chromium')
  // The bracketed prefix is there to be stripped; the escaped dollar sign keeps the shell from
  // filling in `$DISPLAY`.
  writeFileSync(program, '#!/bin/sh\necho "[7:7:1228/031238.7:ERROR:platform.cc:257] Missing X server or \\$DISPLAY" >&2; exit 1', { mode: 0o755 })
  await expect(launchChromium(program, []).remote).rejects.toThrow(/window\.\nMissing X server or \$DISPLAY$/)
})
