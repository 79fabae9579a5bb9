/*
 * Lays out a page with a figure and its souls in the scene, a skill card, an attribute card, a
 * cost and a row of feeding buttons. Most parts are bound to self by ref; the soul is the
 * exception, reached by the names of its nodes under self.parts.
 */
import { art, Badge, BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, tappable, view } from '#kit';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { Edge, FullMark, MainBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { YJBH } from '#s/m/yanJia/v/YJBH';
import { WordsCard } from '../parts';

/**
 * Given to the picture and to its bottom edge alike, so the edge lines up with the picture; the
 * power at y -230 then stands 40 above the bottom at -270.
 */
const HEIGHT = 540;

/**
 * A sample soul without any refs, so the node names such as icon, lv, num and upR are the only
 * handle on its parts; renaming one cuts it off from code that looks it up. The arrow and the
 * badge start inactive, while sel starts without that setting.
 */
const SOUL = (
  <node name="soul" size={[140, 170]}>
    <sprite name="sel" src={art('head-ring')} size={[138, 138]} y={24} />
    <sprite src={art('medal-teal')} size={[112, 112]} y={24} />
    <sprite name="icon" y={24} scale={0.85} />
    <Plate solid size={[130, 56]} y={-58} />
    <Text name="lv" role="light" fontSize={20} y={-46} />
    <Text name="num" role="count" fontSize={18} color={COLOR.gold} y={-70} />
    <sprite name="upR" src={art('arrow-up')} x={-48} y={62} active={false} />
    <Badge x={46} y={66} active={false} />
  </node>
);

/**
 * WordsCard gets no skill, because the cell must take taps by itself: it is passed as a child, at
 * the same x -270 where the card would have put it. The room of 390 ends the words at 174, clear
 * of the upgrade button at 248. The full mark shares the foot row with both buttons and starts
 * inactive.
 */
export default view(YJBH, (self) => (
  <BigPage name="YJBH" grows="picture" gap={8}>
    <Picture src="i/com/vista/frost" height={HEIGHT}>
      <Stand y={-100} scale={1.15}>
        <node node={self.n_Ani} />
      </Stand>
      <node name="parts" node={self.parts}>
        {SOUL}
      </node>
      <Edge side="bottom" height={HEIGHT}>
        <Power ref={self.power} y={-230} />
      </Edge>
    </Picture>
    <WordsCard height={130} title={self.skillName} words={self.skillDesc} room={390}>
      {tappable(<SkillCell name="skillCell" ref={self.skill} side={78} x={-270} />, { onTap: self.onSkill })}
      <Text ref={self.skillNeed} role="caption" align="left" x={-216} y={-38} />
      <Btn name="btn_skill" node={self.btn_skill} form="s" tone="jade" text="升级" onTap={self.onSkillUp} x={248}>
        <Badge x={52} y={18} active={false} />
      </Btn>
    </WordsCard>
    <Card height={146}>
      <Text name="soulName" ref={self.soulName} role="name" y={50} />
      <Attrs ref={self.attrs} width={620} anchor={[0.5, 1]} y={26} />
    </Card>
    <Cost ref={self.cost} />
    <Row name="foot" height={84} gap={40}>
      <MainBtn name="btn_eat" node={self.btn_eat} tone="jade" text="吞噬" onTap={self.onEat} />
      <MainBtn name="btn_eatAll" node={self.btn_eatAll} text="一键吞噬" onTap={self.onEatAll} />
      <FullMark node={self.n_Full} text="已满级" active={false} />
    </Row>
  </BigPage>
));
