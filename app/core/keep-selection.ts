/** An end of a selection: how far it stands from the start of its text, or from the text's end. */
interface Edge {
  node: Node
  parent: ParentNode | null
  distance: number
  fromEnd: boolean
}

const lengthOf = (node: Node) => node.nodeValue?.length ?? node.childNodes.length
const edgeOf = (node: Node, offset: number, fromEnd: boolean): Edge =>
  ({ node, parent: node.parentElement, distance: fromEnd ? lengthOf(node) - offset : offset, fromEnd })

/** Where the edge stands by now. A text alone in its element may have been replaced by another node. */
function placeOf({ node, parent, distance, fromEnd }: Edge): [node: Node | null, offset: number] {
  const now = node.isConnected ? node : parent?.firstChild
  if (!now?.isConnected) return [null, 0]
  const length = lengthOf(now)
  return [now, Math.max(0, Math.min(length, fromEnd ? length - distance : distance))]
}

/** A text that is written anew loses its selection, as live prices are all the time. Who has selected one can copy it all the same, as it stands by then. */
export function keepSelection() {
  let edges: [anchor: Edge, focus: Edge] | undefined

  const writing = new MutationObserver(() => {
    if (!edges) return
    const [[anchor, start], [focus, end]] = [placeOf(edges[0]), placeOf(edges[1])]
    if (anchor && focus) getSelection()?.setBaseAndExtent(anchor, start, focus, end)
  })

  document.addEventListener('selectionchange', () => {
    const selection = getSelection()
    writing.disconnect()
    edges = undefined
    if (!selection?.anchorNode || !selection.focusNode || selection.isCollapsed) return
    const { anchorNode, anchorOffset, focusNode, focusOffset } = selection
    const { endContainer, endOffset } = selection.getRangeAt(0)
    const isBackward = anchorNode === endContainer && anchorOffset === endOffset
    edges = [edgeOf(anchorNode, anchorOffset, isBackward), edgeOf(focusNode, focusOffset, !isBackward)]
    for (const { node, parent } of edges) {
      if (node instanceof Text) writing.observe(node, { characterData: true })
      if (parent?.childNodes.length === 1) writing.observe(parent, { childList: true })
    }
  })
}
