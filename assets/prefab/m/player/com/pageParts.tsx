/** The pieces that the pages of another player's partners, beasts and companions share. */

import type { Label } from '#engine';
import type { Bindings, Children, Element, NodeProps, Settings } from '#engine/markup';
import { art, Card, COLOR, Picture, Plate, place, Row, Text, tappable } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SkillCell } from '#prefab/com/growth';
import { Edge, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import WarGodSkill from '#prefab/m/mars/com/MarSkl';
import { Vista } from '#prefab/m/rahi/parts';
import type { SkItem } from '#s/com/v/SkItem';
import type { PartnerPage } from '#s/m/player/info/v/partners/PartnerPage';

type Ref<View> = Settings<View>['ref'];

/** The room of the tabs, which lie over the page. */
export const TabRoom = ({ height = 52 }: { height?: number }) => <node name="tabRoom" size={[652, height]} />;

export function Tag({ text, ...props }: NodeProps & { text: string }) {
  return (
    <sprite src={art('tag')} size={[18 * text.length + 16, 26]} {...props}>
      <Text role="count" fontSize={18} text={text} />
    </sprite>
  );
}

/** Stands in for a page of something that the player lacks. */
export function Lacking({ node, words }: { node: NodeProps['node']; words: Ref<Label> }) {
  return (
    <Vista name="noNod" node={node} mood="frost" size={[652, 936]} pin={{ top: 186, bottom: 158 }} active={false}>
      <Stand y={-110}>
        <sprite src={art('lock')} scale={2.4} y={110} />
      </Stand>
      <Plate solid size={[320, 64]} y={-220}>
        <Text name="noLbl" ref={words} role="title" fontSize={38} />
      </Plate>
    </Vista>
  );
}

function SideSkill({
  cell,
  text,
  label,
  children,
  ...props
}: NodeProps & { cell?: Ref<SkItem>; text?: string; label?: Ref<Label> }) {
  return tappable(
    <node size={[96, 112]} active={false} {...props}>
      <SkillCell ref={cell} side={80} y={14} />
      <Plate solid size={[88, 30]} y={-42}>
        <Text ref={label} role="light" fontSize={19} text={text} />
      </Plate>
      {children}
    </node>,
  );
}

type StageProps = {
  self: Omit<Bindings<PartnerPage>, 'draw'>;
  src: string;
  height: number;
  mark?: string;
  /** In place of the usual quality badge. */
  badge?: Element;
  children?: Children;
};

/** A partner on its stand. `mark` is the sign of its skins' extension. */
export function PartnerStage({ self, src, height, mark = '', badge, children }: StageProps) {
  const edge = height / 2;
  const fact = { role: 'count', fontSize: 21, color: COLOR.gold } as const;
  return (
    <Picture src={src} height={height}>
      <Stand y={Math.max(-150, 130 - edge)} scale={height > 600 ? 1.15 : 1}>
        <node name="aniNod" node={self.aniNod} />
      </Stand>
      {children}
      <Edge side="top" height={height}>
        <Plate solid size={[460, 50]} y={edge - 40}>
          {place(badge ?? <sprite name="quaSp" ref={self.quaSp} />, { x: -190 })}
          <Text name="namLbl" ref={self.namLbl} role="count" fontSize={27} x={-54} />
          <Row gap={10} x={134}>
            <Text name="lvLbl1" ref={self.lvLbl1} {...fact} />
            <Text name="jieLbl" ref={self.jieLbl} {...fact} />
            <Text name="staLbl" ref={self.staLbl} {...fact} />
          </Row>
        </Plate>
      </Edge>
      <Edge side="bottom" height={height}>
        <Power ref={self.batNod} y={40 - edge} />
        <SideSkill
          name="nSkinSkill"
          node={self.nSkinSkill}
          cell={self.awakeSkl}
          label={self.awakeNam}
          x={-256}
          y={74 - edge}
        >
          <Tag name="xianSp" node={self.xianSp} text={mark} x={-28} y={44} />
        </SideSkill>
        <SideSkill name="singleSkill" node={self.singleSkill} text="神通技" x={256} y={74 - edge} />
      </Edge>
    </Picture>
  );
}

/** The buttons at the foot of a page. */
export function Entries({ children }: { children: Children }) {
  return (
    <Card deep name="entries" height={116}>
      <Row gap={30}>{children}</Row>
    </Card>
  );
}

/** For `showWarGodSkills`. */
export function WarGodSkills(props: NodeProps) {
  return (
    <Row gap={24} {...props}>
      <node name="skill" size={[130, 124]}>
        {place(WarGodSkill, { y: 14 })}
        <Text name="skillName" role="name" fontSize={20} size={[140, 26]} y={-48} />
      </node>
    </Row>
  );
}

/** For `showTransformSkills`. */
export function TransformSkill(props: NodeProps) {
  return tappable(
    <node size={[104, 108]} active={false} {...props}>
      <SkillCell side={78} y={14} />
      <Text name="name" fontSize={18} size={[116, 24]} y={-40} />
    </node>,
  );
}

/** A cell that shows a worn piece, or the outline of a missing one. */
export function PieceSlot({ side, ...props }: NodeProps & { side: number }) {
  return (
    <node size={[side, side]} {...props}>
      <ItemCell name="piece" side={side} />
      <sprite name="outline" size={[side * 0.72, side * 0.72]} opacity={150} />
    </node>
  );
}

/** A name and a level on a plate. */
export function NameLine({ title, level, ...props }: NodeProps & { title: Ref<Label>; level: Ref<Label> }) {
  return (
    <Plate solid size={[300, 52]} {...props}>
      <Row height={52} gap={14}>
        <Text name="labNam" ref={title} role="title" fontSize={32} />
        <Text name="labLv" ref={level} role="count" fontSize={22} color={COLOR.gold} />
      </Row>
    </Plate>
  );
}
