/** The pieces of any ranking: podium, list and own row. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, BIG, boxOf, Card, COLOR, Picture, Plate, place, Rich, Text, use, VirtualList, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { RankList } from '#s/com/v/RankList';
import { RankOwn } from '#s/com/v/RankOwn';
import { RankPodium } from '#s/com/v/RankPodium';
import { RankRow } from '#s/com/v/RankRow';
import { RankSeat } from '#s/com/v/RankSeat';
import { Head } from './widgets';

const PODIUM_HEIGHT = 380;
/**
 * Indexed by place, the first in the middle. The x is a factor for the spread, not a distance; the
 * side seats stand 34 lower and are smaller.
 */
const SEATS = [
  { x: 0, y: -62, scale: 0.95 },
  { x: -1, y: -96, scale: 0.82 },
  { x: 1, y: -96, scale: 0.82 },
];

/**
 * Builds one seat as its own view, where a tap anywhere on it opens the card. `index` must be 0 to
 * 2, the range of SEATS.
 */
function seat(index: number, spread: number) {
  // The scale also sets the title's height, so it follows the figure: 190 * 0.95 - 40 = 140.5 for
  // the first and 115.8 for the others.
  const { x, y, scale } = SEATS[index];
  return view(RankSeat, (self) => (
    <node
      name={`seat${index + 1}`}
      x={x * spread}
      y={y + 50}
      size={[190, 260]}
      with={[use(Tap, { handler: self.openCard })]}
    >
      <sprite src={art('dais')} y={-56} scale={0.5 * scale} />
      <node name="figure" node={self.figure} y={-50} scale={scale} />
      <Head ref={self.head} y={14} />
      <node name="title" node={self.titleHolder} y={190 * scale - 40} scale={0.8} />
      <Plate solid size={[190, 58]} y={-106}>
        <Text ref={self.who} role="light" fontSize={19} size={[150, 26]} x={12} y={12} />
        <Text ref={self.value} role="count" fontSize={19} color={COLOR.gold} size={[150, 26]} x={12} y={-13} />
        <sprite ref={self.medal} size={[48, 48]} x={-84} />
      </Plate>
    </node>
  ));
}

/**
 * `src` is the picture behind the seats; `seats` allows just the first place or all three.
 */
type PodiumProps = NodeProps & Pick<Settings<RankPodium>, 'ref'> & { src: string; seats?: 1 | 3 };

/** 380 high. Children lie on its picture. */
export function Podium({ ref, src, seats = 3, children, ...props }: PodiumProps) {
  // Only the width is taken from the props, as the height is fixed at PODIUM_HEIGHT.
  const [width] = boxOf(props, [BIG.width, 0]);
  // Later siblings are drawn over earlier ones, so the first place comes last and lies in front.
  // The index still picks the matching entry of `self.seats`, whatever the drawing order.
  const order = seats === 3 ? [1, 2, 0] : [0];
  // A width of 600 gives a spread of 192, so the 190 wide name plates stand 2 apart.
  const podium = view(
    RankPodium,
    (self) => (
      <Picture name="podium" src={src} size={[width, PODIUM_HEIGHT]}>
        {order.map((index) => place(seat(index, width / 3 - 8), { with: [use(RankSeat, { ref: self.seats[index] })] }))}
        {children}
      </Picture>
    ),
    { ref },
  );
  return place(podium, props);
}

/**
 * Medal and place number share one spot at the left. The name ends 140 before the right edge and
 * the value's box begins 136 before it, so they stay 4 apart at any width.
 */
function row(width: number) {
  const left = -width / 2;
  return view(RankRow, (self) => (
    <Card name="place" size={[width, 84]} with={[use(Tap, { handler: self.openCard })]}>
      <sprite
        name="mine"
        node={self.mine}
        src={art('white')}
        color={COLOR.gold}
        opacity={110}
        size={[width - 14, 70]}
      />
      <sprite ref={self.medal} size={[56, 56]} x={left + 40} />
      <Text ref={self.place} role="heading" fontFamily="serif" x={left + 40} />
      <Head ref={self.head} side={64} x={left + 112} />
      <Text
        ref={self.who}
        role="name"
        fontSize={22}
        color={COLOR.text}
        align="left"
        size={[width - 296, 32]}
        x={left + 156}
      />
      <Text ref={self.value} role="number" align="right" size={[120, 32]} x={-left - 16} />
    </Card>
  ));
}

/** In a tall page: `grows="places/list"`. */
export function Places({ ref, ...props }: NodeProps & Pick<Settings<RankList>, 'ref'>) {
  // The list fills this size, while its rows are 16 narrower to fit between the insets of 8 on
  // both sides.
  const size = boxOf(props, [BIG.width, 500]);
  // The mark for an empty ranking starts hidden and lies over the list, as the later sibling.
  const places = view(
    RankList,
    (self) => (
      <node name="places" size={size}>
        <VirtualList
          ref={self.list}
          render={self.renderRow}
          item={row(size[0] - 16)}
          size={size}
          gap={4}
          inset={8}
          ground={<Card deep />}
          pin="parent"
        />
        <Text name="noNode" node={self.noNode} role="heading" color={COLOR.caption} text="虚位以待" active={false} />
      </node>
    ),
    { ref },
  );
  return place(places, props);
}

/**
 * The player's own place, as a card 72 high. Both texts are rich text, and their x values hang on
 * the edges, so any width works.
 */
export function OwnPlace({ ref, ...props }: NodeProps & Pick<Settings<RankOwn>, 'ref'>) {
  const [width] = boxOf(props, [BIG.width, 0]);
  const own = view(
    RankOwn,
    (self) => (
      <Card name="own" size={[width, 72]}>
        <Head side={54} x={46 - width / 2} ref={self.head} />
        <Rich ref={self.place} fontSize={24} align="left" x={90 - width / 2} />
        <Rich ref={self.value} fontSize={24} align="right" x={width / 2 - 24} />
      </Card>
    ),
    { ref },
  );
  return place(own, props);
}
