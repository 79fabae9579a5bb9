/*
 * Lays out the skill page: eight slots in a ring around the master button, a card on the chosen
 * skill, then its price and buttons. Each slot is the TugItm view with its component bound into
 * `cells`, so the class addresses slots by index. Several areas hold alternatives in one place,
 * and the class decides which of them shows.
 */
import { art, Badge, Bar, BigPage, Btn, Card, COLOR, Picture, place, Rich, Text, tappable, use, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SXianS } from '#s/m/sect/xians/v/SXianS';
import { TugItm } from '#s/m/sect/xians/v/TugItm';
import Slot from './com/TugItm';

/**
 * Slot centres, clockwise from the upper left. The order is the slot number: the third pair, [240,
 * 64], becomes the node `skill3` and fills `cells[2]`. Reordering the pairs moves skills about the
 * ring, and `self.cells` needs an entry for every pair.
 */
const SLOTS = [
  [-90, 150],
  [90, 150],
  [240, 64],
  [240, -90],
  [90, -176],
  [-90, -176],
  [-240, -90],
  [-240, 64],
];

/**
 * `steps` (current and next level) and `preview` (a locked skill) have the same size and position,
 * as `btnUp` and `btnLearn` share a spot, and `cost` and `hint` another; show one of each pair.
 * The marker comes after the slots so that it draws over them, and it starts at the centre until
 * moved onto one.
 */
export default view(SXianS, (self) => (
  <BigPage name="SXianS" grows="picture">
    <Picture src="i/m/sect/top_skills" size={[652, 560]}>
      <sprite src={art('rays')} color="#9fd8ff" opacity={110} size={[460, 460]} />
      <Power ref={self.power} pin={{ top: 14 }} />
      {SLOTS.map(([x, y], at) =>
        place(Slot, { name: `skill${at + 1}`, x, y, with: [use(TugItm, { ref: self.cells[at] })] }),
      )}
      <sprite name="marker" node={self.marker} src={art('cell-chosen')} size={[92, 92]} />
      <node name="effect" node={self.effect} />
      {tappable(
        <node name="btnMaster" size={[170, 150]} y={-16}>
          <node name="light" node={self.masterLight} y={38} />
          <sprite src="i/m/sect/master" y={38} />
          <Text role="title" fontSize={26} text="功法大师" x={-24} y={-16} />
          <Text ref={self.masterGrade} role="count" color={COLOR.gold} x={56} y={-16} />
          <Bar ref={self.masterBar} size={[150, 14]} y={-42} />
          <Text ref={self.masterText} role="count" fontSize={18} y={-64} />
          <Dot id={RId.Sect_Skil_DS} x={30} y={64} />
        </node>,
        { onTap: self.openMaster },
      )}
    </Picture>
    <Card size={[652, 268]}>
      <Rich ref={self.title} fontSize={30} fontFamily="serif" y={98} />
      <Text ref={self.desc} role="caption" fontSize={20} y={58} />
      <Card deep name="steps" node={self.steps} size={[610, 150]} y={-42}>
        <Text ref={self.curLevel} role="name" color={COLOR.text} x={-160} y={48} />
        <Text ref={self.curAttrs} size={[220, 92]} lineHeight={28} x={-160} y={-16} />
        <sprite src={art('arrow')} />
        <Text ref={self.nextLevel} role="name" x={160} y={48} />
        <Text ref={self.nextAttrs} color={COLOR.greenInk} size={[220, 92]} lineHeight={28} x={160} y={-16} />
      </Card>
      <Card deep name="preview" node={self.preview} size={[610, 150]} y={-42}>
        <Text ref={self.lockNote} role="heading" y={26} />
        <Text ref={self.previewAttrs} color={COLOR.greenInk} y={-24} />
      </Card>
    </Card>
    <node name="price" size={[652, 48]}>
      <Cost ref={self.cost} />
      <Rich ref={self.hint} />
    </node>
    <node name="buttons" size={[652, 76]}>
      <Btn name="btnUp" node={self.btnUp} form="l" text="升级" onTap={self.raise}>
        <Badge x={108} y={28} />
      </Btn>
      <Btn name="btnLearn" node={self.btnLearn} form="l" text="学习" onTap={self.learn}>
        <Badge x={108} y={28} />
      </Btn>
    </node>
  </BigPage>
));
