/*
 * Rows of texts become the XML of a sheet, the parts that a workbook needs around it are filled in
 * as strings, and all are zipped in memory into one buffer.
 */
import { strToU8, zipSync } from 'fflate'
import { escape, mapValues } from 'es-toolkit'

const SCHEMAS = 'http://schemas.openxmlformats.org'
const RELATIONS = `${SCHEMAS}/officeDocument/2006/relationships`
const TYPES = 'application/vnd.openxmlformats-officedocument.spreadsheetml'

export const SPREADSHEET_TYPE = `${TYPES}.sheet`

/**
 * Both relation parts can use rId1, since an id counts only within its own part. Targets are
 * relative: worksheets/sheet1.xml is sought under xl/.
 */
const relation = (type: string, target: string) =>
  `<Relationships xmlns="${SCHEMAS}/package/2006/relationships"><Relationship Id="rId1" Type="${RELATIONS}/${type}" Target="${target}"/></Relationships>`

function row(texts: string[], place: number): string {
  // Column 1 at place 0 gives B1; a single letter reaches to column 25, Z. With inlineStr the text
  // sits in the cell itself, so no shared string table is needed.
  const cells = texts.map((text, column) => `<c r="${String.fromCharCode(65 + column)}${place + 1}" t="inlineStr"><is><t>${escape(text)}</t></is></c>`)
  return `<row r="${place + 1}">${cells.join('')}</row>`
}

/** An .xlsx file with one sheet of texts in two wide columns. */
export function spreadsheet(name: string, rows: string[][]): Buffer {
  // Keys are paths in the archive and must agree with the part names and targets written inside.
  const parts = {
    '[Content_Types].xml': `<Types xmlns="${SCHEMAS}/package/2006/content-types">`
      + '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>'
      + `<Override PartName="/xl/workbook.xml" ContentType="${TYPES}.sheet.main+xml"/>`
      + `<Override PartName="/xl/worksheets/sheet1.xml" ContentType="${TYPES}.worksheet+xml"/></Types>`,
    '_rels/.rels': relation('officeDocument', 'xl/workbook.xml'),
    'xl/_rels/workbook.xml.rels': relation('worksheet', 'worksheets/sheet1.xml'),
    'xl/workbook.xml': `<workbook xmlns="${SCHEMAS}/spreadsheetml/2006/main" xmlns:r="${RELATIONS}">`
      + `<sheets><sheet name="${escape(name)}" sheetId="1" r:id="rId1"/></sheets></workbook>`,
    'xl/worksheets/sheet1.xml': `<worksheet xmlns="${SCHEMAS}/spreadsheetml/2006/main">`
      + `<cols><col min="1" max="2" width="44" customWidth="1"/></cols><sheetData>${rows.map(row).join('')}</sheetData></worksheet>`,
  }
  return Buffer.from(zipSync(mapValues(parts, xml => strToU8(`<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n${xml}`))))
}
