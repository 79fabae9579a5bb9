import type { NodeProps, Settings } from '#engine/markup';
import { boxOf, Card, place, VirtualList, view } from '#kit';
import TrSgIt from '#prefab/m/com/TrSgIt';
import { StoreGrid } from '#s/m/newAct/fndBao/v/store/StoreGrid';

/** The cells of a warehouse. `grows="store/list"`. */
export function Store({ ref, ...props }: NodeProps & Pick<Settings<StoreGrid>, 'ref'>) {
  const size = boxOf(props, [590, 500]);
  const grid = view(
    StoreGrid,
    (self) => (
      <node name="store" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderCell}
          item={TrSgIt}
          lanes={5}
          size={size}
          gap={8}
          inset={14}
          ground={<Card deep />}
        />
      </node>
    ),
    { ref },
  );
  return place(grid, props);
}
