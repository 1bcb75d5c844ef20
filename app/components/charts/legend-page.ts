import { graphic, type ComponentView } from 'echarts/core'

/** The library cuts the last name of a legend's page in two. Left out, it stands whole on the next page, which begins with it. */
export function leaveOutCutName(legend: ComponentView['group']) {
  const page = legend.children().find(part => part.getClipPath())
  const names = page instanceof graphic.Group && page.childAt(0)
  if (!(names instanceof graphic.Group)) return
  const width = page?.getClipPath()?.getBoundingRect().width ?? Infinity
  names.eachChild((name) => {
    const start = names.x + name.x
    // a page is never left empty
    if (start > 0 && start + name.getBoundingRect().width > width) name.ignore = true
  })
}
