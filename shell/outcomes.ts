// How a start tells what became of it. `npm start` goes by these to know whether Electron works on this machine.

/** Begins the line that is printed once the window shows. */
export const READY = 'ready '
export const RUNS_ALREADY = 'The client runs already. Its window comes to the front.'
/** Exit code of a start that has said what a person must mend; another host would say the same. */
export const REFUSED = 78
