import {
  ArrowBtn,
  Btn,
  Card,
  COLOR,
  DialogPage,
  Heading,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  Text,
  use,
  view,
} from '#kit';
import { Attrs } from '#prefab/com/growth';
import { SkillSlot } from '#prefab/com/pet/skills';
import { Power } from '#prefab/com/widgets';
import { PetPry } from '#s/m/pet/v/com/PetPry';
import { PetDtl } from '#s/m/pet/v/details/PetDtl';
import Attributes from './com/PetPry';
import { Dais, PetFigure } from './com/parts';
import { ShownPiece } from './com/shownPiece';

export default view(PetDtl, (self) => (
  <DialogPage name="PetDtl" size={[650, 993]} gap={4}>
    <Picture src="i/m/pet/meadow" size={[590, 300]}>
      <Dais x={-130} y={-76}>
        <PetFigure ref={self.PetAnim} scale={0.9} />
        <sprite name="awakening" ref={self.awakenSp} scale={0.8} x={120} y={170} />
      </Dais>
      <Plate solid size={[232, 200]} x={168} y={36}>
        <node name="nameBox" y={68}>
          <Text name="name" ref={self.LabelName} role="name" fontSize={28} />
        </node>
        <Text name="level" ref={self.PetLv} role="light" y={30} />
        <Text role="light" color={COLOR.gold} fontSize={19} text="获取途径" y={-12} />
        <Row name="sources" node={self.linkLayout} height={40} y={-56} />
      </Plate>
      <Power ref={self.ZLnd} scale={0.7} x={168} y={-100} />
      <Btn
        name="show"
        node={self.Btn_ZS}
        text="展示"
        tone="jade"
        form="s"
        width={96}
        onTap={self.showInChat}
        x={-234}
        y={114}
      />
    </Picture>
    {place(Attributes, { with: [use(PetPry, { ref: self.attributes })] })}
    <Heading text="技能" />
    <node name="skills" size={[590, 120]}>
      <Scroll horizontal ref={self.svSkills} content={self.Cnt} size={[550, 120]} gap={2}>
        <SkillSlot named />
      </Scroll>
      <ArrowBtn to="right" name="moreSkills" node={self.ndSkillJt} onTap={self.moreSkills} x={288} y={14} />
    </node>
    <Heading text="装备" />
    <Row name="equipment" gap={12} height={122}>
      {[0, 1, 2, 3].map((at) => (
        <ShownPiece name={`part${at + 1}`} node={self.layEquips[at]} cell={self.cells[at]} />
      ))}
    </Row>
    <Card deep size={[590, 104]}>
      <Scroll ref={self.svAttrs} size={[550, 90]}>
        <Attrs ref={self.gearAttrs} width={550} />
      </Scroll>
      <Text name="tips" node={self.tips} role="caption" fontSize={22} text="未穿戴装备，暂无装备属性" />
      <ArrowBtn to="down" name="moreAttrs" node={self.ndAttrsJt} onTap={self.moreAttrs} y={-52} />
    </Card>
  </DialogPage>
));
