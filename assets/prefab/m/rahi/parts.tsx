/** The pieces that the pages and tips of the beasts share. */
import { Graphics, type RichText } from '#engine';
import type { Bindings, Children, NodeProps, Settings, SpriteProps } from '#engine/markup';
import {
  art,
  Cell,
  CloseHint,
  Column,
  Grid,
  Picture,
  Plate,
  Rich,
  Row,
  Strip,
  Text,
  type TextProps,
  use,
  Veil,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import type { CmpBse } from '#m/ui/CmpBse';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { NAME_ROOM } from '#s/com/item/itemLists';
import { Radar } from '#s/m/rahi/huanshou/v/com/Radar';

/** The middle of each of a plate's eight pieces. */
export const piecePlaces = (width: number, height: number) =>
  Array.from({ length: 8 }, (_, at) => ({ x: ((at % 2) - 0.5) * width, y: (1.5 - Math.floor(at / 2)) * height }));

/** A bare landscape in a rim. It is twice as wide as high, and is cut at the sides instead of being squeezed. */
export function Vista({ mood, ...props }: NodeProps & { mood: string }) {
  return <Picture src={`i/com/vista/${mood}`} {...props} />;
}

/**
 * A label whose strip grows with its text, by 20 a character plus 14, so a text of two characters
 * is 54 wide. The rule suits full-width characters; narrow ones leave spare room.
 */
export function Tag({ text, ...props }: NodeProps & { text: string }) {
  // The caller's props come last, so a `size` passed in replaces the computed one.
  return (
    <sprite src={art('tag')} size={[20 * text.length + 14, 26]} {...props}>
      <Text name="word" role="count" fontSize={19} text={text} />
    </sprite>
  );
}

/** A name on a picture, after its level or its rarity. */
export function NamePlate({ ref, children, ...props }: NodeProps & Pick<TextProps, 'ref'>) {
  // The name moves right by 36 to make room for the children at -70 and is centred without them.
  // This is settled while building, so a child that is hidden later still leaves the name shifted.
  return (
    <Plate solid size={[250, 48]} {...props}>
      <node x={-70}>{children}</node>
      <Text name="tName" ref={ref} role="title" fontSize={32} x={children ? 36 : 0} />
    </Plate>
  );
}

/**
 * A sprite without a picture; whoever holds `ref` has to set one.
 */
export function Rarity({ ref }: Pick<SpriteProps, 'ref'>) {
  return <sprite name="iRarity" ref={ref} />;
}

/**
 * `self` needs no more than the handler `colse`, so any view that has it can use a tip.
 */
type TipProps = {
  self: Pick<Bindings<CmpBse>, 'colse'>;
  name: string;
  size: [number, number];
  title?: string;
  children?: Children;
};

/** A dark sheet that closes on a tap anywhere. */
export function Tip({ self, name, size, title, children }: TipProps) {
  // The content column is 48 narrower and 40 lower than the sheet, so a size of 580 by 720 leaves
  // 532 by 680, and the closing hint sits 44 below the edge, at y -404. An empty `title` is not
  // undefined and would still take a line.
  return (
    <node name={name}>
      <Veil with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
      <Plate solid name="panel" size={size}>
        <sprite src={art('frame-art')} pin="parent" />
        <Column size={[size[0] - 48, size[1] - 40]} gap={12} justify="center">
          {title !== undefined && <Text role="title" fontSize={36} text={title} />}
          {children}
        </Column>
      </Plate>
      <CloseHint y={-size[1] / 2 - 44} />
    </node>
  );
}

/**
 * A titled paragraph inside a tip. `ref` leads to the body, `label` to the title, and the other
 * props go to the column around both.
 */
export function TipText({
  title,
  label,
  ref,
  ...props
}: NodeProps & { title: string; label?: TextProps; ref: Settings<RichText>['ref'] }) {
  // `label` is spread after `text`, so a text inside it wins over `title`.
  return (
    <Column width={480} gap={6} align="start" {...props}>
      <Text role="light" color="#ffd877" fontSize={23} text={title} {...label} />
      <Rich ref={ref} role="light" align="left" width={480} />
    </Column>
  );
}

/** For `showTable`. */
export function Table({ cell, ...props }: NodeProps & { cell: [number, number] }) {
  // The markup holds one row with one cell. The row takes its height from `cell`, so the two stay
  // in step when the size changes.
  return (
    <Column name="lines" gap={2} {...props}>
      <Row height={cell[1]} gap={0}>
        <node size={cell}>
          <Rich name="text" role="light" />
        </node>
      </Row>
    </Column>
  );
}

/** Short texts on strips, three in a line. */
export function Strips({ width, children, ...props }: NodeProps & { width: number }) {
  // The 8 stands for the two gaps of 4 between three strips: a width of 620 gives strips of 204,
  // and 3 * 204 + 8 is 620 again. Rounding down keeps three in a line, as one unit too many would
  // not fit. Children replace the default rich text.
  return (
    <Grid width={width} gap={4} {...props}>
      <Strip size={[Math.floor((width - 8) / 3), 32]}>{children ?? <Rich name="text" fontSize={20} />}</Strip>
    </Grid>
  );
}

/**
 * A radar chart that brings its own `Radar` component; the caller's `ref` receives that component.
 */
export function Chart({ ref, radius }: Pick<Settings<Radar>, 'ref'> & { radius: number }) {
  // Adds 28 beyond the radius on each side, where labels have room: a radius of 110 gives a side
  // of 276.
  const side = 2 * radius + 56;
  // The inner `self` is the `Radar`, not the view around the chart. The labels come after the web,
  // so the lines do not cross them.
  return view(
    Radar,
    (self) => (
      <node name="radar" size={[side, side]}>
        <node name="web" with={[use(Graphics, { ref: self.pen })]} />
        <node name="labels" node={self.nLabels}>
          <Text role="count" fontSize={21} />
        </node>
      </node>
    ),
    { ref, radius },
  );
}

/** For `showHead`. */
export function BeastHead() {
  // The cell reaches from y -30 to 56 and the name from -56 to -32, so they do not overlap within
  // the height of 116.
  return (
    <node size={[104, 116]}>
      <Cell side={86} y={13}>
        <Tag name="attached" text="附体" x={-20} y={32} />
      </Cell>
      <Text name="name" role="name" fontSize={19} size={[104, 24]} y={-44} />
    </node>
  );
}

/**
 * Side of a book's cell, shared with the overlay that marks it as picked; the two must stay equal.
 */
const BOOK = 92;

/**
 * A skill book as a list item. `lockable` adds the tag for a learned book; the study popup asks
 * for it, the recycling dialog does not.
 */
export function BookCell({ lockable }: { lockable?: boolean }) {
  // A named cell keeps room for the name below its picture, so the overlays go up by half of that
  // room to meet the picture's middle.
  const y = (BOOK * NAME_ROOM) / 2;
  // The box and its tick are children of `picked`, so one switch on that sprite shows or hides the
  // whole mark.
  return (
    <ItemCell named side={BOOK}>
      <sprite name="picked" src={art('cell-chosen')} size={[BOOK, BOOK]} y={y}>
        <sprite src={art('check-box')} x={28} y={28} />
        <sprite src={art('check-mark')} x={28} y={28} />
      </sprite>
      {lockable && <Tag name="known" text="已学" x={-20} y={y + 34} />}
    </ItemCell>
  );
}
