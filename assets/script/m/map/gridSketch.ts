/** For developers: the cell grid and a route, drawn over the map. */
import { Graphics, Node, type Vec2 } from '#engine';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';

export const SKETCH_NAME = 'gridSketch';
const SKETCH_Z = -2;
const SKETCH_OPACITY = 120;

/** Outlines every cell and fills the blocked ones, in place of the last sketch. */
export function drawMap(mapNode: Node): Graphics {
  mapNode.getChildByName(SKETCH_NAME)?.destroy();
  const sketch = new Node(SKETCH_NAME);
  sketch.opacity = SKETCH_OPACITY;
  mapNode.addChild(sketch, SKETCH_Z);
  const pen = Object.assign(sketch.addComponent(Graphics), { strokeColor: '#00ff00', fillColor: '#ffff00' });
  const { cellBlockX: width, cellBlockY: height } = MAP_CONFIG;
  for (const [x, column] of (MapData.I.currentMapData?.data ?? []).entries()) {
    for (const [y, value] of column.entries()) {
      const centre = MapCfg.I.getPosByCell(x, y);
      pen.rect(centre.x - width / 2, centre.y - height / 2, width, height);
      if (!value) pen.fill();
      pen.stroke();
    }
  }
  return pen;
}

export function drawPoint(pen: Graphics, cells: readonly Vec2[]): void {
  pen.fillColor = '#ff0000';
  for (const cell of cells) {
    const { x, y } = MapCfg.I.getPosByCell(cell.x, cell.y);
    pen.circle(x, y, MAP_CONFIG.cellBlockX / 2);
    pen.fill().stroke();
  }
}
