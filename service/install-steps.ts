// The two pictures of the install guide that lie on the static server. They are drawn like the guide's own.
import { phoneScreen } from '../app/pages/about/app/phone-screen'
import { servedScreens } from '../app/pages/about/app/served-screens'

const steps = new Map(Object.entries(servedScreens))

export function installStep(file: string): string | undefined {
  const screen = steps.get(file)
  return screen && phoneScreen(screen)
}
