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
    // who writes in a field by now has left the text
    if (!edges || document.activeElement?.matches('input, textarea')) return
    const [[anchor, start], [focus, end]] = [placeOf(edges[0]), placeOf(edges[1])]
    if (anchor && focus) getSelection()?.setBaseAndExtent(anchor, start, focus, end)
  })

  document.addEventListener('selectionchange', () => {
    const selection = getSelection()
    writing.disconnect()
    edges = undefined
    // a caret in a text may be where the mouse begins a selection; that of a field stands beside the field, and is left alone
    if (!selection?.anchorNode || !selection.focusNode || (selection.isCollapsed && !(selection.anchorNode instanceof Text))) return
    const { anchorNode, anchorOffset, focusNode, focusOffset } = selection
    const { endContainer, endOffset } = selection.getRangeAt(0)
    const edge = (node: Node, offset: number) => edgeOf(node, offset, node === endContainer && offset === endOffset)
    edges = [edge(anchorNode, anchorOffset), edge(focusNode, focusOffset)]
    for (const { node, parent } of edges) {
      if (node instanceof Text) writing.observe(node, { characterData: true })
      if (parent?.childNodes.length === 1) writing.observe(parent, { childList: true })
    }
  })
}
