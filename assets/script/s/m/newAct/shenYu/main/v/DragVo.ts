/** How a map of the domain is being dragged. */
export class DragVo {
  offset = { x: 0, y: 0 };
  startPoint = { x: 0, y: 0 };
  isDrag = false;
}
