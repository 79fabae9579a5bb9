/** What the forge's pages share. */
import type { Bindings, Children, NodeProps, SpriteProps } from '#engine/markup';
import {
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  Row,
  type Tappable,
  Text,
  type TextProps,
  tappable,
  turning,
} from '#kit';
import { gPName } from '#m/uts/gameTexts';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Tree } from '#prefab/com/foldTree';
import { NeedCell } from '#prefab/com/growth';
import { Amount, Help, Power } from '#prefab/com/widgets';
import { PARTS } from '#s/m/eqpDev/kinds';
import type { CombineForm } from '#s/m/eqpDev/v/gems/combineForm';
import type { PartPage } from '#s/m/eqpDev/v/PartPage';

const SLOT_SIDE = 76;
const PER_COLUMN = 5;

function Slot({ part, ...props }: NodeProps & { part: number }) {
  const [x, y] = [part > PER_COLUMN ? 266 : -266, 209 - 104 * ((part - 1) % PER_COLUMN)];
  return tappable(
    <node name={`equip_${part}`} size={[100, 102]} x={x} y={y} {...props}>
      <ItemCell side={SLOT_SIDE} y={11} />
      <Text name="empty" role="caption" text={gPName(part)} y={11} />
      <sprite name="lock" src="i/com/b/img_suo2" y={11} />
      <sprite name="chosen" src={art('cell-chosen')} size={[SLOT_SIDE + 4, SLOT_SIDE + 4]} y={11}>
        <Arrow scale={0.7} x={x < 0 ? 54 : -54} angle={x < 0 ? 180 : 0} />
      </sprite>
      <Text name="corner" role="count" fontSize={17} align="left" x={-35} y={36} />
      <Plate solid name="plate" size={[102, 26]} y={-38}>
        <Text role="light" fontSize={17} size={[98, 24]} />
        <Row name="marks" gap={-1} height={20}>
          <sprite size={[20, 20]} />
        </Row>
      </Plate>
      <node name="effect" y={11} scale={0.5} />
    </node>,
  );
}

/** A dais under turning light, for a cell at 0, 0. */
export function Dais({ light, ...props }: NodeProps & { light: string }) {
  return (
    <node name="dais" {...props}>
      <sprite src={art('dais')} size={[300, 82]} y={-100} />
      <sprite src={art('rays')} color={light} size={[320, 320]} with={[turning(24)]} />
    </node>
  );
}

type Parts = Pick<Bindings<PartPage>, 'eqpArr' | 'centerItem' | 'txtEquipName' | 'fightV' | 'animNd'>;
type AnvilProps = { self: Parts; top: string; light: string; rules?: number; children?: Children };

/** The picture of a part page: the ten slots, and the chosen piece between them. Children lie on it. */
export function Anvil({ self, top, light, rules, children }: AnvilProps) {
  return (
    <Picture src={`i/m/eqpDev/top-${top}`} size={[BIG.width, 548]}>
      <Dais light={light} />
      <ItemCell name="centerItem" ref={self.centerItem} side={120} />
      <Plate solid size={[220, 40]} y={-168}>
        <Text ref={self.txtEquipName} role="name" fontSize={25} />
      </Plate>
      <Power ref={self.fightV} scale={0.92} y={232} />
      {rules !== undefined && <Help msgId={rules} x={186} y={232} />}
      {PARTS.map((part) => (
        <Slot part={part} node={self.eqpArr[part - 1]} />
      ))}
      {children}
      <node name="effect" node={self.animNd} />
    </Picture>
  );
}

/** The line at the foot of an `Anvil` that says how far the part has come. */
export function Rank(label: TextProps) {
  return <Text name="rank" role="title" fontSize={36} y={-222} {...label} />;
}

/** A round button on a picture, with its name below. */
export function Emblem({
  text,
  label,
  onTap,
  src,
  ref,
  ...props
}: SpriteProps & Tappable & { text?: string; label?: TextProps }) {
  return tappable(
    <node size={[100, 104]} y={140} {...props}>
      <sprite src={src} ref={ref} size={[80, 80]} y={12} />
      <Plate solid size={[100, 28]} y={-38}>
        <Text role="light" fontSize={19} text={text} {...label} />
      </Plate>
    </node>,
    { onTap },
  );
}

export function Arrow(props: NodeProps) {
  return <sprite name="arrow" src={art('arrow')} {...props} />;
}

export function FullMark(props: NodeProps) {
  return <sprite name="full" src="i/m/eqpDev/full" {...props} />;
}

type BenchProps = { top: string; height: number; tree: Children; children?: Children };

export const TREE_WIDTH = 212;
export const AT_LEFT = { left: 0, top: 0, bottom: 0 };

/** A tree at the left, and a picture beside it on which the children lie. */
export function Bench({ top, height, tree, children }: BenchProps) {
  return (
    <node name="bench" size={[BIG.width, height]}>
      {tree}
      <Picture src={`i/m/eqpDev/top-${top}`} size={[432, height]} pin={{ right: 0, top: 0, bottom: 0 }}>
        {children}
      </Picture>
    </node>
  );
}

/** The whole page on which some of an item become one of the next level. */
export function CombinePage({ self, top, rules }: { self: Bindings<CombineForm>; top: string; rules?: number }) {
  const height = 820;
  return (
    <BigPage grows="bench">
      <Bench top={top} height={height} tree={<Tree ref={self.tree} size={[TREE_WIDTH, height]} pin={AT_LEFT} />}>
        <Dais light={COLOR.gold} y={150} />
        <ItemCell name="product" ref={self.nxtIcn} side={128} y={150} />
        <Plate solid size={[260, 84]} y={300}>
          <Text ref={self.tName} role="name" fontSize={27} y={17} />
          <Text ref={self.tInfo} role="light" y={-19} />
        </Plate>
        <Arrow angle={90} scale={1.5} y={-56} />
        <Card size={[190, 196]} y={-216}>
          <Text role="heading" fontSize={25} text="所需材料" y={68} />
          <NeedCell ref={self.curIcn} y={-18} />
        </Card>
        {rules !== undefined && <Help msgId={rules} pin={{ top: 6, right: 6 }} />}
        <node name="effect" node={self.animNd} y={150} />
      </Bench>
      <Amount bare ref={self.amount} />
      <Btn name="combine" node={self.bDo} form="l" text="合成" onTap={self.combine} />
    </BigPage>
  );
}
