import { ArrowBtn, BigPage, Btn, Card, Heading, Plate, Rich, Row, Scroll, Text, tappable, view } from '#kit';
import { SkillSlot } from '#prefab/com/pet/skills';
import { PetSkPg } from '#s/m/pet/v/skills/PetSkPg';
import { Entrance } from './com/parts';
import { Stage } from './com/stage';

export default view(PetSkPg, (self) => (
  <BigPage name="PetSkPg" grows="picture" gap={10}>
    <Stage self={self} src="i/com/top/autumn">
      <node name="withPet" node={self.needPet[0]}>
        <ArrowBtn to="left" name="previous" node={self.Btn_L} onTap={self.previous} x={-270} y={-30} />
        <ArrowBtn to="right" name="next" node={self.Btn_R} onTap={self.next} x={270} y={-30} />
        <Entrance name="recommend" icon="btn_advice" onTap={self.recommend} x={274} y={160} />
      </node>
    </Stage>
    <node name="baseHolder" node={self.needPet[1]} size={[652, 112]}>
      <Card name="base" node={self.baseRow} size={[652, 112]}>
        <Text role="heading" text="天赋技能" x={-250} />
        <Row name="baseSkills" node={self.LaoutBaseSkCant} gap={4} anchor={[0, 0.5]} x={-180}>
          <SkillSlot />
        </Row>
      </Card>
      {tappable(
        <Plate solid name="bonus" size={[170, 48]} x={228}>
          <Text ref={self.AtrUp} role="light" color="#46ff69" size={[156, 34]} />
        </Plate>,
        { onTap: self.flipTip },
      )}
      {tappable(
        <Plate solid name="Tipes" node={self.Tipes} size={[560, 56]} y={64} active={false}>
          <Rich name="RichTip" ref={self.RichTip} role="light" />
        </Plate>,
        { onTap: self.flipTip },
      )}
    </node>
    <Card name="noPet" node={self.noPet} size={[652, 190]} active={false}>
      <Text role="heading" text="还没有灵宠，去捕捉或合成一只吧" />
    </Card>
    <Heading text="公共技能" />
    <Scroll
      grid
      node={self.needPet[2]}
      ref={self.SV}
      content={self.Cnt}
      size={[652, 210]}
      gap={0}
      padding={14}
      inset={8}
      ground={<Card deep />}
    >
      <SkillSlot size={[104, 168]}>
        {tappable(
          <node name="lockSkill" size={[64, 52]} y={-58}>
            <sprite name="icon" src="i/m/pet/img_suo2" />
          </node>,
        )}
      </SkillSlot>
    </Scroll>
    <Text name="locks" ref={self.locks} role="caption" fontSize={20} size={[640, 56]}>
      <ArrowBtn to="down" name="more" node={self.Btn_JT} onTap={self.toEnd} x={296} y={20} active={false} />
    </Text>
    <Row gap={60}>
      <Btn name="recycleBooks" text="秘籍回收" tone="jade" form="l" onTap={self.recycle} />
      <Btn name="learn" text="学习技能" form="l" onTap={self.learn} />
    </Row>
  </BigPage>
));
