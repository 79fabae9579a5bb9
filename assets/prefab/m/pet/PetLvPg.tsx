import { BigPage, Btn, Card, Heading, place, Row, Text, use, view } from '#kit';
import Food from '#prefab/com/prop/PetPrp';
import { CountBar } from '#prefab/com/widgets';
import { PetPrp } from '#s/com/v/PetPrp';
import { PetPry } from '#s/m/pet/v/com/PetPry';
import { PetLvPg } from '#s/m/pet/v/raise/PetLvPg';
import Attributes from './com/PetPry';
import { Stage } from './com/stage';

export default view(PetLvPg, (self) => (
  <BigPage name="PetLvPg" grows="picture">
    <Stage self={self} src="i/m/pet/grove" />
    <Heading text="宠物属性" />
    {place(Attributes, { with: [use(PetPry, { ref: self.attributes })] })}
    <Row gap={12} height={40}>
      <Text name="level" ref={self.level} role="number" fontSize={24} size={[110, 34]} />
      <CountBar ref={self.exp} tone="amber" size={[480, 30]} />
    </Row>
    <node name="foot" size={[652, 270]}>
      <node name="feeding" node={self.feeding}>
        <Card deep size={[652, 160]} y={54} />
        {[0, 1, 2].map((at) =>
          place(Food, { name: `food${at}`, x: 190 * (at - 1), y: 54, with: [use(PetPrp, { ref: self.cells[at] })] }),
        )}
        <Btn
          name="useOne"
          node={self.useButtons[0]}
          text="使用"
          tone="jade"
          form="l"
          onTap={self.useOne}
          x={-148}
          y={-84}
        />
        <Btn name="useAll" node={self.useButtons[1]} text="一键使用" form="l" onTap={self.useAll} x={148} y={-84} />
      </node>
      <node name="atStageEnd" node={self.atStageEnd} active={false}>
        <Card deep size={[652, 160]} y={54}>
          <Text ref={self.endText} role="heading" />
        </Card>
        <Btn name="toRebirth" node={self.btnRebirth} text="前往转生" form="l" onTap={self.toRebirth} y={-84} />
        <Btn name="toSkills" node={self.btnGo} text="学习技能" form="l" onTap={self.toSkills} y={-84} />
      </node>
    </node>
  </BigPage>
));
