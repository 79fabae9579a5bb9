import { BlockTouches, Mask } from '#engine';
import { type NodeProps, place, type SpriteProps, use } from '#engine/markup';
import { Cover } from '#m/ui/Cover';
import { Veiled } from '#m/ui/Veiled';
import { Row } from './flow';
import { art, BIG, boxOf, CELL, COLOR, ROW_HEIGHT } from './look';
import { Text, type TextProps } from './text';

const VEIL_OPACITY = 184;

/** A light card, by default a list row. `deep` is the well that holds cells or rules. */
export function Card({ deep, ...props }: SpriteProps & { deep?: boolean }) {
  return <sprite src={art(deep ? 'frame-card-deep' : 'frame-card')} size={[BIG.width, ROW_HEIGHT]} {...props} />;
}

/** The dark plate under names and figures that stand on a picture. Through a `solid` one no text shows. */
export function Plate({ solid, children, ...props }: SpriteProps & { solid?: boolean }) {
  const filling = { left: 4, right: 4, top: 4, bottom: 4 };
  return (
    <sprite src={art('frame-dark')} size={[160, 40]} {...props}>
      {solid && <sprite name="filling" src={art('white')} color={COLOR.plate} opacity={240} pin={filling} />}
      {children}
    </sprite>
  );
}

/** Says how a popup is closed. It brings its own ground, because the lobby's texts show through the veil. */
export function CloseHint({ text = '点击空白处关闭', label, ...props }: Captioned) {
  return (
    <sprite name="hint" src={art('frame-dark')} color={COLOR.veil} size={[220, 40]} {...props}>
      <sprite src={art('white')} color={COLOR.veil} pin={{ left: 3, right: 3, top: 3, bottom: 3 }} />
      <Text role="light" fontSize={20} text={text} {...label} />
    </sprite>
  );
}

/** The ground of an attribute line. */
export function Strip(props: SpriteProps) {
  return <sprite src={art('strip')} size={[322, 36]} {...props} />;
}

/** Paper in a gold frame, for a panel that is no framed window. It keeps taps from what lies behind. */
export function Paper(props: SpriteProps) {
  return place(<sprite src={art('frame-window-paper')} size={[650, 500]} {...props} />, { with: [use(BlockTouches)] });
}

/** Higher boxes show the upright painting of a land: the wide one would be blown up there. */
const HIGHEST_FOR_WIDE = 400;
const LAND = /^i\/com\/(?:vista|top)\/([a-z]+)$/;

/** A picture in a gold rim, which keeps its own proportions. Children lie on the picture; `ref` is its sprite. */
export function Picture({ src, ref, children, ...props }: NodeProps & Pick<SpriteProps, 'src' | 'ref'>) {
  // The picture ends under the rim, or its square corners would stick out of the scooped ones.
  const underRim = { left: 3.5, right: 3.5, top: 3.5, bottom: 3.5 };
  const size = boxOf(props, [BIG.width, 288]).map((side) => side - 2 * underRim.left) as [number, number];
  return (
    <node name="picture" size={[BIG.width, 288]} {...props}>
      <node name="scenery" pin={underRim} with={[use(Mask)]}>
        <sprite
          name="image"
          src={size[1] > HIGHEST_FOR_WIDE ? src?.replace(LAND, 'i/com/vista/$1-tall') : src}
          ref={ref}
          size={size}
          with={[use(Cover)]}
        />
      </node>
      <sprite name="rim" src={art('frame-art')} pin="parent" />
      {children}
    </node>
  );
}

/** Darkens the whole screen and takes its taps. Its parent's origin must be the centre of the screen. */
export function Veil(props: NodeProps) {
  const veil = <sprite name="veil" src={art('white')} color={COLOR.veil} opacity={VEIL_OPACITY} pin="screen" />;
  return place(place(veil, { with: [use(BlockTouches), use(Veiled)] }), props);
}

type Captioned = SpriteProps & { text?: string; label?: TextProps };

/** A lacquer title plate. Its text is the child "Label", and shrinks to fit. */
export function TitlePlate({ tone = 'teal', text, label, ...props }: Captioned & { tone?: 'teal' | 'red' }) {
  const size = boxOf(props, [280, 62]);
  const outline = [tone === 'red' ? COLOR.redInk : COLOR.lacquerInk, 2.8] as const;
  const room = { size: [size[0] - 48, 56], pin: { left: 24, right: 24 } } as const;
  return (
    <sprite src={art(`title-${tone}`)} {...props} size={size}>
      <Text role="title" text={text} outline={outline} letterSpacing={2} y={1} {...room} {...label} />
      {props.children}
    </sprite>
  );
}

export function Ribbon({ tone = 'red', text, label, ...props }: Captioned & { tone?: 'teal' | 'red' }) {
  const outline = [tone === 'red' ? COLOR.redInk : COLOR.lacquerInk, 2.6] as const;
  return (
    <sprite src={art(`ribbon-${tone}`)} size={[370, 72]} {...props}>
      <Text role="title" fontSize={38} text={text} outline={outline} y={6} {...label} />
      {props.children}
    </sprite>
  );
}

/** A section's name between two fading lines. Its text is the child "Label". */
export function Heading({
  text,
  label,
  line = 200,
  ...props
}: NodeProps & Pick<Captioned, 'text' | 'label'> & { line?: number }) {
  return (
    <Row name="heading" height={34} {...props}>
      <sprite src={art('heading-line')} size={[line, 14]} />
      <Text role="heading" text={text} {...label} />
      <sprite src={art('heading-line')} size={[line, 14]} scaleX={-1} />
    </Row>
  );
}

export function Line(props: SpriteProps) {
  return <sprite name="line" src={art('line')} size={[BIG.width, 4]} {...props} />;
}

/** A red mark for a corner: "!" with `alert`, else a plain dot. */
export function Badge({ alert, ...props }: SpriteProps & { alert?: boolean }) {
  return <sprite name="red" src={art(alert ? 'badge-alert' : 'badge-dot')} {...props} />;
}

export function Stars({ lit, of = 5, ...props }: NodeProps & { lit: number; of?: number }) {
  return (
    <Row name="stars" gap={1} {...props}>
      {Array.from({ length: of }, (_, index) => (
        <sprite name={String(index)} src={art(index < lit ? 'star-on' : 'star-off')} size={[26, 26]} />
      ))}
    </Row>
  );
}

export type CellProps = SpriteProps & {
  quality?: number;
  side?: number;
  icon?: string;
  count?: string;
  chosen?: boolean;
};

/** The ground of a cell, with the children "icon", "count" and "chosen". Items of the game have a view of their own. */
export function Cell({ quality = 0, side = CELL.dialog, icon, count, chosen = false, children, ...props }: CellProps) {
  return (
    <sprite name="cell" src={art(`cell-${quality}`)} size={[side, side]} {...props}>
      <sprite name="icon" src={icon} size={[side * 0.8, side * 0.8]} />
      <Text name="count" role="count" align="right" text={count} x={side / 2 - 3} y={17 - side / 2} />
      <sprite name="chosen" src={art('cell-chosen')} size={[side, side]} active={chosen} />
      {children}
    </sprite>
  );
}
