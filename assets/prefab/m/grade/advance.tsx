/** The pieces of an advancement page, for any line. `ref` binds the piece's own component. */
import { Mask } from '#engine';
import type { Element, NodeProps, Settings } from '#engine/markup';
import {
  ArrowBtn,
  art,
  Badge,
  BIG,
  Btn,
  Card,
  Column,
  Plate,
  place,
  Row,
  type Tappable,
  Text,
  type TextProps,
  tappable,
  use,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { SmoothBar } from '#prefab/com/widgets';
import { AdvanceBlock } from '#s/m/grade/v/advance/AdvanceBlock';
import { ForgeBlock } from '#s/m/grade/v/advance/ForgeBlock';
import { LevelBrowser } from '#s/m/grade/v/advance/LevelBrowser';
import { LineSlots } from '#s/m/grade/v/advance/LineSlots';
import PieceSlot from './com/DeEqIt';
import SkillSlot from './com/DeSkIt';
import { AtTop, ButtonBadge } from './marks';

/**
 * Node props plus the ref of the piece's component. Each exported piece splits them: ref goes to
 * view, and the rest goes to the placed node.
 */
type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'>;

/**
 * One size for the card and for the star and forge layouts, which lie over each other in it.
 */
const BLOCK = [BIG.width, 326] as const;

/**
 * figure is the ref of a label and red the binding of a node. Both are optional, and SideEntry
 * draws no label or badge for one left out.
 */
type EntryProps = NodeProps &
  Tappable & { icon: string; text: string; figure?: TextProps['ref']; red?: NodeProps['node'] };

/** A round button on the page's picture. `icon` is one of `i/m/grade/btn_*`. */
export function SideEntry({ icon, text, figure, red, onTap, children, ...props }: EntryProps) {
  // The props come after size, so a caller can replace the 88 by 96 default. onTap is taken out of
  // them and goes to tappable. The children come last and are drawn over the icon and text.
  return tappable(
    <node size={[88, 96]} {...props}>
      <sprite src={`i/m/grade/btn_${icon}`} y={8} />
      <Text role="count" fontSize={22} text={text} y={-35} />
      {figure && <Text name="figure" ref={figure} role="count" fontSize={18} y={-10} />}
      {red && <Badge node={red} x={30} y={34} />}
      {children}
    </node>,
    { onTap },
  );
}

/** A level's name, with an arrow on either side. */
export function Levels({ ref, ...props }: Piece<LevelBrowser>) {
  // The plate is 320 wide, so arrows at 192 on either side have their centres 32 beyond its edges.
  // Both call LevelBrowser directly, and the page that places this piece has no handler for them.
  const levels = view(
    LevelBrowser,
    (self) => (
      <Plate solid name="levels" size={[320, 52]}>
        <Row height={52} gap={12}>
          <Text name="txt_pinjie" ref={self.txt_pinjie} role="count" fontSize={26} />
          <sprite name="txtName" ref={self.txtName} />
        </Row>
        <ArrowBtn to="left" name="btn_left" node={self.btn_left} x={-192} onTap={self.onLeftButton} />
        <ArrowBtn to="right" name="btn_right" node={self.btn_right} x={192} onTap={self.onRightButton} />
        <Text name="txt_yulan" node={self.txt_yulan} role="count" fontSize={19} text="下阶预览" x={258} />
      </Plate>
    ),
    { ref },
  );
  // Position and other node props are applied here, outside the template, so the same piece can
  // stand at a different place on each page.
  return place(levels, props);
}

/**
 * Four cells of 71 with three gaps of 5 make 299, which fits the card's 322.
 */
function SlotCard({ title, children }: { title: string; children: Element[] }) {
  return (
    <Card size={[322, 126]}>
      <Text role="heading" fontSize={25} text={title} y={42} />
      <Row gap={5} y={-15}>
        {children}
      </Row>
    </Card>
  );
}

export function Slots({ ref, ...props }: Piece<LineSlots>) {
  // Builds four tappable cells bound to nodes[0] to nodes[3]. The cell prefabs are 92 wide, and 92
  // × 0.77 is about 71, the size of the tap area, so a change to one number needs the others
  // changed too. All four share one handler and no index is passed to it here.
  const four = (name: string, cell: Element, nodes: readonly NodeProps['node'][], onTap: Tappable['onTap']) =>
    [0, 1, 2, 3].map((at) =>
      tappable(
        <node name={`${name}${at}`} node={nodes[at]} size={[71, 71]}>
          {place(cell, { scale: 0.77 })}
        </node>,
        { onTap },
      ),
    );
  // The skill and equipment cells are placed without refs to their components; LineSlots is given
  // only the nodes around them.
  const slots = view(
    LineSlots,
    (self) => (
      <Row name="slots">
        <SlotCard title="技能">{four('skill', SkillSlot, self.btn_skills, self.onSkill)}</SlotCard>
        <SlotCard title="装备">{four('equip', PieceSlot, self.btn_equips, self.onEquip)}</SlotCard>
      </Row>
    ),
    { ref },
  );
  return place(slots, props);
}

/**
 * The forge layout, an alternative to the star layout in the same block. It starts inactive, so it
 * stays hidden until code turns it on. The flame is anchored at its bottom and set at y -62, the
 * lower edge of the 124-high mask, so a change of its height or vertical scale grows it upwards
 * from the pool's floor, and the ellipse clips what passes the rim. noFullNode and nodeMax occupy
 * the same area.
 */
const Forge = ({ ref }: Piece<ForgeBlock>) =>
  view(
    ForgeBlock,
    (self) => (
      <node name="nodeQuench" size={BLOCK} active={false}>
        <node name="pool" x={-200} y={20}>
          <sprite src="i/m/grade/pool" />
          <node name="mask" size={[124, 124]} with={[use(Mask, { type: 'ellipse' })]}>
            <sprite
              name="anim"
              node={self.anim}
              src="i/m/grade/pool_fire"
              size={[124, 124]}
              anchor={[0.5, 0]}
              y={-62}
            />
          </node>
          <node name="sparks" node={self.sparks} />
          <Text name="labelLevel" ref={self.labelLevel} role="title" fontSize={36} />
          <Text name="labelTittle" role="heading" text="淬炼进度" y={-112} />
          <Text name="labelJindu" ref={self.labelJindu} role="number" fontSize={23} y={-146} />
        </node>
        <Attrs ref={self.attrs} columns={1} width={380} x={112} y={80} />
        <Column name="noFullNode" node={self.noFullNode} x={112} y={-76}>
          <Cost ref={self.cost} />
          <Btn name="btnQuench" node={self.btnQuench} form="l" text="淬炼" onTap={self.quench}>
            <ButtonBadge on={236} />
          </Btn>
        </Column>
        <AtTop node={self.nodeMax} x={112} y={-80} />
      </node>
    ),
    { ref },
  );

/**
 * Holds two layouts, grdNd with stars, bar and buttons, and Forge, in one card. AdvanceBlock
 * reaches the forge through self.forge, while the forge's own button goes to ForgeBlock.
 */
export function Advance({ ref, ...props }: Piece<AdvanceBlock>) {
  // The stars row is bound as a whole and starts with a single unlit star. Each of the two upgrade
  // buttons has its own badge node, so their marks can differ, and btnTuPo has none.
  const block = view(
    AdvanceBlock,
    (self) => (
      <Card name="advance" size={BLOCK}>
        <Column name="grdNd" node={self.grdNd} size={BLOCK} justify="center" gap={7}>
          <Row name="stars" node={self.duPgSp} gap={12} height={40}>
            <sprite src={art('star-off')} size={[40, 40]} />
          </Row>
          <SmoothBar ref={self.node_progress} tone="amber" size={[560, 28]} />
          <Cost ref={self.cost} saveFlag="Mars" />
          <Text name="nTuPoTips" node={self.nTuPoTips} text="星级已满，突破后更进一步" size={[560, 48]} fontSize={23} />
          <Row name="buttons" gap={28}>
            <Btn name="btn_JinJie" node={self.btn_JinJie} form="l" tone="jade" text="升阶" onTap={self.upgrade}>
              <ButtonBadge node={self.redUp} on={236} />
            </Btn>
            <Btn name="btn_Auto" node={self.btn_Auto} form="l" text="自动升阶" onTap={self.startAuto}>
              <ButtonBadge node={self.redUpL} on={236} />
            </Btn>
            <Btn name="btnTuPo" node={self.btnTuPo} form="l" text="突破" onTap={self.breakThrough} />
          </Row>
        </Column>
        <Forge ref={self.forge} />
      </Card>
    ),
    { ref },
  );
  return place(block, props);
}
