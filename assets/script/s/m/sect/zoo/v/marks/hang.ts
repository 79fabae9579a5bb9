import { instantiate, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

const OVER_THE_HEAD = 110;

/** Puts a mark on a figure of the map, once; a figure that has gone meanwhile gets none. */
export function hang(figure: Node, name: string, path: string, y: number, fill: (mark: Node) => void): void {
  ResMgr.I.getPrefab(
    path,
    (prefab) => {
      if (!figure.isValid) return;
      const known = figure.getChildByName(name);
      const mark = known ?? instantiate(prefab);
      if (!known) {
        mark.y = y;
        figure.addChild(mark, OVER_THE_HEAD, name);
      }
      fill(mark);
    },
    figure,
  );
}
