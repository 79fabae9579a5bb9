import { art, BigPage, Btn, Card, Column, Heading, Picture, Ribbon, Row, Text, view } from '#kit';
import { Picker } from '#prefab/com/pet/picker';
import { SkillSlot } from '#prefab/com/pet/skills';
import { Help, Power } from '#prefab/com/widgets';
import { AWAKENING_RULES } from '#s/m/pet/totem/ids';
import { AwkSlot } from '#s/m/pet/v/awaken/AwkSlot';
import { PetAwk } from '#s/m/pet/v/awaken/PetAwk';
import SkillChange from './com/PetWkI';
import { Dais, Entrance, NamePlate, PetFigure } from './com/parts';

const slot = view(AwkSlot, (self) => (
  <node name="cost0" size={[140, 132]}>
    <node name="face" y={14}>
      <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[104, 104]} />
      <sprite name="head" ref={self.head} size={[88, 88]} />
      <sprite name="SpriteType" ref={self.SpriteType} scale={0.8} x={-36} y={40} />
      <sprite name="SpriteQua" ref={self.SpriteQua} scale={0.7} x={34} y={42} />
      <sprite name="Spriteicon" ref={self.Spriteicon} scale={0.7} x={-38} y={8} active={false} />
      <sprite name="BtnAdd" node={self.BtnAdd} src={art('round-plus')} />
      <Text ref={self.counter} role="count" fontSize={22} align="right" x={46} y={-36} />
    </node>
    <Text name="caption" ref={self.caption} fontSize={19} size={[138, 26]} y={-54} />
  </node>
));

export default view(PetAwk, (self) => (
  <BigPage name="PetAwk" gap={8} grows="picture">
    <Picker ref={self.picker} horizontal />
    <Picture src="i/m/pet/awaken_top" height={408}>
      <node name="ground" height={408} pin={{ bottom: 0 }}>
        <Dais y={-116}>
          <PetFigure ref={self.figure} />
        </Dais>
        <Power ref={self.power} y={-172} />
        <Entrance name="attrBtn" node={self.attrBtn} icon="btn_awkShuxing" onTap={self.showAwkAttr} x={-272} y={-140} />
        <Entrance name="htBtn" node={self.htBtn} icon="btn_awkHuitui" onTap={self.htHandle} x={272} y={-46} />
        <Entrance name="zhBtn" node={self.zhBtn} icon="btn_awkZhuanhuan" onTap={self.zhHandle} x={272} y={-140} />
      </node>
      <node name="sky" height={408} pin={{ top: 0 }}>
        <NamePlate ref={self.plate} y={170} />
        <sprite name="emblem" ref={self.emblem} x={-266} y={140} />
        <Help msgId={AWAKENING_RULES} x={288} y={170} />
      </node>
    </Picture>
    <Card name="marks" height={156}>
      <Column gap={4}>
        <Row gap={36} height={88}>
          <Text name="notAwakened" node={self.notAwakened} role="heading" text="未觉醒" />
          <sprite name="before" ref={self.beforeMark} size={[84, 84]} />
          <sprite name="arrow" node={self.arrow} src={art('arrow')} />
          <sprite name="after" ref={self.afterMark} size={[84, 84]} />
        </Row>
        <Column name="changes" node={self.changeLayout} gap={2}>
          {SkillChange}
        </Column>
      </Column>
    </Card>
    <Heading name="costHeading" node={self.costHeading} text="觉醒材料" height={30} />
    <Row name="costs" node={self.costLayout} height={132}>
      {slot}
    </Row>
    <Btn name="awkBtn" node={self.awkBtn} form="l" text="觉醒" onTap={self.awkBtnHandle}>
      <sprite name="btnEff" node={self.btnEff} src={art('button-glow')} size={[236, 76]} active={false} />
    </Btn>
    <Row name="skills" node={self.skillLayout} height={150} gap={24} active={false}>
      <SkillSlot named />
    </Row>
    <Ribbon name="fullMark" node={self.fullMark} text="觉醒已满" active={false} />
  </BigPage>
));
