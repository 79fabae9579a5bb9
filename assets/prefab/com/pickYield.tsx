/*
 * Builds a grid of items to pick from and, unless it is bare, a row below showing what the picked
 * items yield. One PickYield component drives both lists: `renderItem` fills the grid cells and
 * `renderYield` the gains. The cell layouts are made first and serve as item templates, so the
 * node names inside them are what a renderer can look up. All widths follow from the given width,
 * measured against BIG.width.
 */
import type { NodeProps, Settings } from '#engine/markup';
import { art, BIG, Card, Heading, Plate, place, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { NAME_ROOM } from '#s/com/item/itemLists';
import { PickYield } from '#s/com/v/PickYield';

const SIDE = 100;
const YIELD_SIDE = 84;
/**
 * Height kept at the foot for the yield row; its card is 10 less, 166, which leaves the gap to the
 * grid.
 */
const YIELD_ROOM = 176;
/** A named cell's picture stands above the middle. */
const lift = (side: number) => (side * NAME_ROOM) / 2;

type PickGridProps = NodeProps &
  Pick<Settings<PickYield>, 'ref'> & {
    /**
     * Height of the whole piece, yield row included, so the grid itself gets 176 less unless
     * `bare` is set.
     */
    height: number;
    bare?: boolean;
    none?: string;
  };

/** Pick, and see the yield. It is named "pick", and the grid takes what it grows. `bare` has no yield row, and `none` stands over an empty grid. */
export function PickGrid({ ref, width = BIG.width, height, bare, none, ...props }: PickGridProps) {
  // Used three times: it shortens the grid, pins its bottom edge and raises the empty mark by
  // half, which keeps the mark centred over the grid and not over the whole piece.
  const below = bare ? 0 : YIELD_ROOM;
  // The picked frame and the effect are lifted to lie on the picture, since a named cell is not
  // centred on it.
  const cell = (
    <ItemCell named side={SIDE}>
      <sprite name="picked" src={art('cell-chosen')} size={[SIDE, SIDE]} y={lift(SIDE)}>
        <sprite src={art('check-box')} y={6} />
        <sprite src={art('check-mark')} y={6} />
      </sprite>
      <node name="eff" scale={1.2} y={lift(SIDE)} />
    </ItemCell>
  );
  const gain = (
    <ItemCell named side={YIELD_SIDE}>
      <sprite name="chance" src={art('tag')} size={[56, 26]} x={-16} y={lift(YIELD_SIDE) + 30}>
        <Text role="count" fontSize={17} text="概率" />
      </sprite>
    </ItemCell>
  );
  // Five lanes have four gaps, so each gap gives up a quarter of the missing width: 40 narrower
  // than BIG.width makes it 22 - 10 = 12.
  const grid = view(
    PickYield,
    (self) => (
      <node name="pick" size={[width, height]}>
        <VirtualList
          name="grid"
          ref={self.grid}
          render={self.renderItem}
          item={cell}
          lanes={5}
          laneGap={22 - (BIG.width - width) / 4}
          gap={2}
          padding={8}
          inset={8}
          ground={<Card deep />}
          size={[width, height - below]}
          pin={{ top: 0, bottom: below }}
        />
        <Plate solid name="nothing" node={self.emptyMark} size={[270, 52]} y={below / 2}>
          <Text ref={self.emptyText} role="light" fontSize={23} text={none} />
        </Plate>
        {!bare && (
          <Card name="yield" size={[width, YIELD_ROOM - 10]} pin={{ bottom: 0 }}>
            <Heading line={150 - (BIG.width - width) / 2} label={{ ref: self.counter, fontSize: 25 }} y={58} />
            <VirtualList
              name="gains"
              horizontal
              ref={self.yieldRow}
              render={self.renderYield}
              item={gain}
              gap={30}
              padding={14}
              size={[Math.min(568, width - 22), 112]}
              y={-20}
            />
          </Card>
        )}
      </node>
    ),
    { ref },
  );
  return place(grid, props);
}
