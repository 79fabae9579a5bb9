import { BlockTouches, Sprite } from '#engine';
import type { Bindings, Children, NodeProps, Slot } from '#engine/markup';
import {
  art,
  COLOR,
  Column,
  type FlowProps,
  Grid,
  picture,
  place,
  RoundBtn,
  Row,
  Text,
  type TextProps,
  use,
  Veil,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import type { BgItem } from '#s/com/item/BgItem';
import type { ItemPopup } from '#s/com/item/v/ItemPopup';
import { ItemCell } from './BgItem';

/** The width of a popup's content. Texts keep `TEXT_WIDTH`, and start at `LEFT`. */
export const WIDTH = 552;
export const TEXT_WIDTH = 516;
export const LEFT = -TEXT_WIDTH / 2;
/** Where the texts of the head begin, right of the cell. */
export const HEAD_LEFT = -132;

/** Lacquer that grows with the column of its children. */
export function Lacquer(props: FlowProps) {
  const ground = use(Sprite, { sizeMode: 'custom', spriteFrame: picture('i/m/tips/panel') });
  return place(<Column {...props} />, { with: [ground] });
}

/** The root of an information popup. */
export function Popup({ self, children }: { self: Pick<Bindings<ItemPopup>, 'panel' | 'colse'>; children?: Children }) {
  const panel = (
    <Lacquer name="panel" node={self.panel} width={WIDTH + 28} padding={14} gap={14} layout={{ paddingBottom: 26 }}>
      {children}
    </Lacquer>
  );
  return (
    <node>
      <Veil name="bg" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
      {place(panel, { with: [use(BlockTouches)] })}
    </node>
  );
}

type HeadProps = {
  self: Pick<Bindings<ItemPopup>, 'colse'>;
  band: Slot<Sprite>;
  cell: Slot<BgItem>;
  children?: Children;
};

/** The band in the quality's colour, with the cell and the close button. */
export function Head({ self, band, cell, children }: HeadProps) {
  return (
    <sprite name="head" ref={band} src="i/m/tips/bg_tips_lv" size={[WIDTH, 156]}>
      <ItemCell ref={cell} side={108} x={-202} />
      <sprite name="shade" src={art('white')} color={COLOR.veil} opacity={90} size={[404, 144]} x={66} />
      {children}
      <RoundBtn kind="close" name="btnClose" onTap={self.colse} x={WIDTH / 2} y={78} />
    </sprite>
  );
}

export const NAME: TextProps = {
  role: 'count',
  fontSize: 31,
  outline: [COLOR.ink, 3],
  align: 'left',
  x: HEAD_LEFT,
  y: 44,
};
export const FACT: TextProps = { role: 'light', fontSize: 21, align: 'left' };

export function FightValue({ label, children, ...props }: NodeProps & { label: TextProps }) {
  return (
    <Row name="fightValue" anchor={[0, 0.5]} x={HEAD_LEFT} y={-42} height={36} gap={6} {...props}>
      <sprite src="i/com/attr/power" size={[28, 28]} />
      <Text {...FACT} text="战力" color={COLOR.gold} />
      <Text role="count" fontSize={26} color="#ffe27a" {...label} />
      {children}
    </Row>
  );
}

/** A column whose texts start at the left edge. */
export function Section(props: FlowProps) {
  return <Column width={TEXT_WIDTH} gap={6} align="keep" {...props} />;
}

export const TITLE: TextProps = { ...FACT, name: 'tTitle', fontSize: 23, x: LEFT, color: COLOR.gold };
export const LINES = { role: 'light', align: 'left', width: TEXT_WIDTH, x: LEFT, lineHeight: 31 } as const;

export const INDENTED = { ...LINES, width: TEXT_WIDTH - 24, x: LEFT + 12, fontSize: 22 } as const;

export function Rule() {
  return <sprite name="rule" src={art('white')} color={COLOR.gold} opacity={46} size={[TEXT_WIDTH, 2]} />;
}

/** Where the item comes from. `links` is filled by code. */
export function Sources({ links, ...props }: NodeProps & { links: NodeProps['node'] }) {
  return (
    <Section name="sources" {...props}>
      <Rule />
      <Text {...TITLE} text="【获取途径】" />
      <Grid
        name="srcList"
        node={links}
        width={TEXT_WIDTH}
        padding={[12, 0]}
        layout={{ spacingX: 28, paddingBottom: 8 }}
      />
    </Section>
  );
}
