/** The pieces that the hero pages and dialogs share. */
import type { Bindings, Children, NodeProps, Settings, SpriteProps } from '#engine/markup';
import {
  art,
  BigPage,
  Btn,
  Card,
  Cell,
  Column,
  DialogPage,
  Gap,
  Picture,
  Plate,
  place,
  Rich,
  Row,
  type Tappable,
  Text,
  type TextProps,
  tappable,
  use,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { AtTop } from '#prefab/m/grade/marks';
import { AttrNext } from '#s/m/hero/v/AttrNext';
import type { HeroStep } from '#s/m/hero/v/grow/HeroStep';
import type { SkillRaise } from '#s/m/hero/v/grow/SkillRaise';
import EffectBlock from './com/AttrNext';
import { Banner } from './com/HroTop';

/** The height of the window's cards, for which every page keeps room. */
export const CARDS = 176;

/**
 * Starts the page with a gap of CARDS, 176, so the children begin below the window's cards. A page
 * built on this must not add that room again.
 */
export function UnderCards({ name, children }: { name: string; children?: Children }) {
  return (
    <BigPage name={name} grows="picture" gap={6}>
      <Gap size={CARDS} />
      {children}
    </BigPage>
  );
}

/**
 * Takes ref out of the props because it belongs to the AttrNext component, while the rest, such as
 * x or y, belongs to the node. The inner place attaches the component with the ref and the outer
 * place applies the remaining props.
 */
export function Effect({ ref, ...props }: NodeProps & Pick<Settings<AttrNext>, 'ref'>) {
  return place(place(EffectBlock, { with: [use(AttrNext, { ref })] }), props);
}

/** A hero's quality card in small, with the quality's word. */
export function QualityMark({ ref, ...props }: NodeProps & Pick<SpriteProps, 'ref'>) {
  // The sprite is 100 wide at scale 0.4, so it fills the 40 box. The word inside is scaled by 2.5
  // to undo that (0.4 × 2.5 = 1), which keeps its font size at a true 22. Props are spread after
  // size, so a caller can replace the 40 by 40 box.
  return (
    <node size={[40, 40]} {...props}>
      <sprite name="iQuality" ref={ref} size={[100, 100]} scale={0.4}>
        <Text name="word" role="count" fontSize={22} scale={2.5} />
      </sprite>
    </node>
  );
}

const SLOT = 88;
/**
 * The order gives each slot its index: left upper, left lower, right upper, right lower. Slots on
 * one side are 108 apart (50 to -58), which leaves 20 between squares of 88.
 */
const SLOT_PLACES = [
  [-250, 50],
  [-250, -58],
  [250, 50],
  [250, -58],
];

/**
 * The nodes are matched to the slots by index, so they must come in the order of SLOT_PLACES.
 * Either handler may be left out, and that part is then built without a tap target.
 */
type SlotProps = { nodes: NodeProps['node'][]; onAdd?: Tappable['onTap']; onSlot?: Tappable['onTap'] };

/** The four parts, two on each side of a stage. */
export function PieceSlots({ nodes, onAdd, onSlot }: SlotProps) {
  const slots = SLOT_PLACES.map(([x, y], at) => {
    // The node is as large as the slot although the plus is a small mark in its lower right
    // corner, so with onAdd the tap area is the full 88 square.
    const add = (
      <node name="bAdd" size={[SLOT, SLOT]}>
        <sprite src={art('round-plus')} size={[32, 32]} x={26} y={-26} />
      </node>
    );
    // Names count from 1 while the nodes count from 0: at 0 gives part1 bound to nodes[0], at 3
    // gives part4 bound to nodes[3]. The selection frame comes last to lie over the item, and
    // starts hidden.
    const slot = (
      <node name={`part${at + 1}`} node={nodes[at]} size={[SLOT, SLOT]} x={x} y={y}>
        <Cell side={SLOT} />
        <sprite name="iDefault" size={[68, 68]} opacity={190} />
        {onAdd ? tappable(add, { onTap: onAdd }) : add}
        <ItemCell name="nItem" side={SLOT} />
        <sprite name="nSel" src={art('cell-chosen')} size={[SLOT, SLOT]} active={false} />
      </node>
    );
    // When both handlers are given, the tap target of bAdd sits inside the one of the slot.
    return onSlot ? tappable(slot, { onTap: onSlot }) : slot;
  });
  return <node name="equipList">{slots}</node>;
}

/**
 * Page for a hero's step: the banner, the effect block, and a card with the cost and the button.
 * The verb is the button's caption and top is the text of the full notice, so pages differ by
 * these strings and by the HeroStep passed as self.
 */
export function StepPage({
  self,
  name,
  verb,
  top,
}: { self: Bindings<HeroStep> } & Record<'name' | 'verb' | 'top', string>) {
  // The step node and the AtTop notice lie in the same card and nothing here chooses between them;
  // they are bound as nStep and nFull for that.
  return (
    <UnderCards name={name}>
      <Banner />
      <Effect ref={self.effect} />
      <Card size={[652, 214]}>
        <node name="step" node={self.nStep}>
          <Text name="tNote" ref={self.tNote} role="number" fontSize={23} y={72} />
          <Row name="nNeed" node={self.nNeed} height={120} x={-140} y={-20} />
          <Btn name="bUp" node={self.bUp} form="l" text={verb} x={110} y={-14} onTap={self.onUp} />
        </node>
        <AtTop node={self.nFull} text={top} />
      </Card>
    </UnderCards>
  );
}

/**
 * Dialog for raising a skill, with the present and next effect as rich text above the attributes
 * and the cost. The type leaves onShow out of the bindings, so a component whose onShow has other
 * parameters can still be passed; the markup never reads it.
 */
export function RaisePage({ self, name }: { self: Omit<Bindings<SkillRaise>, 'onShow'>; name: string }) {
  return (
    <DialogPage name={name} size={[620, 590]} gap={10}>
      <Card size={[560, 128]}>
        <SkillCell ref={self.cell} side={96} x={-208} />
        <Text name="tName" ref={self.tName} role="heading" fontSize={36} align="left" x={-140} y={22} />
        <Text name="tState" ref={self.tState} role="number" align="left" x={-140} y={-24} />
      </Card>
      <Plate solid size={[560, 112]}>
        <Column width={520} gap={10} align="start">
          <Rich name="tNow" ref={self.tNow} role="light" align="left" width={520} />
          <Rich name="tNext" ref={self.tNext} role="light" align="left" width={520} />
        </Column>
      </Plate>
      <Attrs ref={self.attrs} width={560} />
      <node size={[560, 130]}>
        <Column name="step" node={self.nStep} width={560} gap={2}>
          <Cost ref={self.cost} />
          <Btn name="bUp" node={self.bUp} form="l" text="升级" label={{ ref: self.tUp }} onTap={self.onUp} />
        </Column>
        <AtTop node={self.nFull} />
      </node>
    </DialogPage>
  );
}

/**
 * The three roles take node bindings, while title takes a text ref, since the bond's name is
 * written and the heroes are put into nodes.
 */
type TrioProps = Record<'role1' | 'role2' | 'role3', NodeProps['node']> & {
  title: TextProps['ref'];
  children?: Children;
};

/** The stage of a bond's three heroes. */
export function Trio({ role1, role2, role3, title, children }: TrioProps) {
  // The middle hero, role2, is laid after role1 and role3 and 20 lower, so he is drawn in front of
  // the two at the sides.
  return (
    <Picture src="i/m/hero/array" size={[600, 370]}>
      <node name="role1" node={role1} x={-196} y={-76} />
      <node name="role3" node={role3} x={196} y={-76} />
      <node name="role2" node={role2} y={-96} />
      <Plate solid size={[230, 48]} y={152}>
        <Text name="circleName" ref={title} role="title" fontSize={32} />
      </Plate>
      {children}
    </Picture>
  );
}
