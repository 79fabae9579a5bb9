/*
 * Lays out the codex popup for one beast and binds it to `HSTJUp`. From top to bottom it has the
 * beast on its stage with arrows to the neighbours, the ranges, the skills, the attributes with
 * their stars, and a foot for activating or raising the star. The logic class fills the nodes and
 * answers the taps.
 */
import { ArrowBtn, art, Btn, Heading, place, Row, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { Stand, StarRow } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { AtTop } from '#prefab/m/grade/marks';
import { HSTJUp } from '#s/m/rahi/huanshou/v/codex/HSTJUp';
import { NamePlate, Rarity, Strips, Vista } from '../parts';
import SkillCell from './com/HSskIm';

/**
 * In the foot, `bActive` and `nHint` have no offset and share one area with `nStep` and `nFull`,
 * so they cover each other unless the logic class shows just what fits the state. `finalMark` is a
 * child of the right arrow and vanishes with it. The skill cell is 84 wide; scaled by 0.86 it is
 * about 72 and fits its node of 75.
 */
export default view(HSTJUp, (self) => (
  <Popup self={self} name="HSTJUp" size={[680, 1000]} title="幻兽图鉴" label={{ ref: self.tTitle }} gap={8}>
    <Vista mood="heaven" size={[620, 390]}>
      <Stand y={-106}>
        <node node={self.nAvatar} />
      </Stand>
      <NamePlate ref={self.tName} y={162}>
        <Rarity ref={self.iRarity} />
      </NamePlate>
      <node node={self.nChart} x={-222} y={100} />
      <ArrowBtn to="left" node={self.bLeft} x={-270} y={-40} onTap={self.onLeft} />
      <ArrowBtn to="right" node={self.bRight} x={270} y={-40} onTap={self.onRight}>
        <sprite name="icon" node={self.finalMark} src={art('star-on')} y={34} />
      </ArrowBtn>
      <Power ref={self.power} y={-162} />
    </Vista>
    <Strips node={self.nRanges} width={620} />
    <Heading text="极限技能" />
    <Row node={self.nSkills} height={78} gap={2}>
      <node size={[75, 75]}>{place(SkillCell, { scale: 0.86 })}</node>
    </Row>
    <Row height={36} gap={16}>
      <Text role="heading" text="图鉴属性" />
      <StarRow node={self.nStars} />
    </Row>
    <Attrs ref={self.attrs} width={620} />
    <node size={[620, 150]}>
      <Btn name="bActive" node={self.bActive} form="l" text="激活" onTap={self.onActive} />
      <Text node={self.nHint} role="heading" text="获得图鉴中的幻兽后即可激活" />
      <node node={self.nStep}>
        <Row node={self.nCosts} height={120} gap={24} x={-140} />
        <Btn name="bStar" node={self.bStar} form="l" text="升星" x={160} onTap={self.onStar} />
      </node>
      <AtTop node={self.nFull} text="已满星" />
    </node>
  </Popup>
));
