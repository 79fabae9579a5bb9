import type { NodeProps, Settings } from '#engine/markup';
import { boxOf, Card, CELL, place, VirtualList, view } from '#kit';
import TrSgIt from '#prefab/m/com/TrSgIt';
import { StoreGrid } from '#s/m/newAct/fndBao/v/store/StoreGrid';

const LANES = 5;
const INSET = 14;
const NAME_ROOM = 32;

/** The cells of a warehouse; `named` leaves room for the items' names. `grows="store/list"`. */
export function Store({ ref, named, ...props }: NodeProps & Pick<Settings<StoreGrid>, 'ref'> & { named?: boolean }) {
  const size = boxOf(props, [590, 500]);
  const grid = view(
    StoreGrid,
    (self) => (
      <node name="store" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderCell}
          item={TrSgIt}
          lanes={LANES}
          size={size}
          laneGap={Math.floor((size[0] - 2 * INSET - LANES * CELL.bag) / (LANES - 1))}
          inset={INSET}
          {...(named && { gap: NAME_ROOM, padding: NAME_ROOM })}
          ground={<Card deep />}
        />
      </node>
    ),
    { ref },
  );
  return place(grid, props);
}
