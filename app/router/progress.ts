import './progress.css'

/** A page that opens sooner shows no line. */
const PATIENCE = 200

const line = document.createElement('div')
line.className = 'page-progress'
let filling: Animation | undefined

/** The thin line across the top of the window while a page loads. */
export const progress = {
  start() {
    if (filling) return
    line.classList.remove('failed')
    document.body.append(line)
    filling = line.animate({ transform: ['scaleX(0)', 'scaleX(0.95)'] }, {
      delay: PATIENCE, duration: 5000, easing: 'cubic-bezier(0.1, 0.7, 0.4, 1)', fill: 'both',
    })
  },

  fail() {
    line.classList.add('failed')
  },

  finish() {
    const seen = Number(filling?.currentTime) > PATIENCE
    filling?.cancel()
    filling = undefined
    if (!seen) return line.remove()
    line.animate({ opacity: [1, 1, 0] }, 500).onfinish = () => filling ?? line.remove()
  },
}
