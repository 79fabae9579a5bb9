import { act, type Node } from '#engine';
import { BgItem } from '#s/com/item/BgItem';

const RISE = 80;
const BELOW_TARGET = 45;
const SECONDS = { apart: 0.1, rise: 0.2, flight: 0.3 };

/** Cells rise from the middle of the layer, one after the other, and fly into the button. */
export function flyRewards(layer: Node, items: readonly { IId: number; N: number }[], button: Node): void {
  const { x, y } = layer.toLocal(button.toWorld({ x: 0, y: 0 }));
  layer.clearChildren();
  items.forEach(({ IId, N }, index) => {
    BgItem.Show(layer, IId, N, (node) => {
      node.opacity = 0;
      node.setSiblingIndex(1);
      node.runAction(
        act.sequence(
          act.wait(SECONDS.apart * index),
          act.show(),
          act.moveBy(SECONDS.rise, 0, RISE, 'quadOut'),
          act.moveBy(SECONDS.flight, x, y - BELOW_TARGET, 'quadIn'),
          act.destroySelf(),
        ),
      );
    });
  });
}
