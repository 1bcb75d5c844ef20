/** Something that the person at the machine can mend: its sentence is all that is shown. */
export class UserError extends Error {
  /** `inChinese` says the same to users of the installed client. */
  constructor(message: string, readonly inChinese = message) {
    super(message)
  }
}

/** Runs a program; an error ends it, with one sentence where a person can mend it. */
export async function runProgram(main: () => Promise<unknown>) {
  try {
    await main()
  } catch (error) {
    console.error(error instanceof UserError ? error.message : error)
    process.exit(1)
  }
}
