import { Bar, BIG, BigPage, Btn, Card, COLOR, Heading, Row, Text, tappable, view } from '#kit';
import { Attrs, NeedCell } from '#prefab/com/growth';
import { EqpStrength } from '#s/m/eqpDev/v/strength/EqpStrength';
import { Anvil, Arrow, Rank } from './parts';

export default view(EqpStrength, (self) => (
  <BigPage grows="picture" gap={10}>
    <Anvil self={self} top="strength" light="#ffb060" rules={20043}>
      <Rank ref={self.level} />
    </Anvil>
    {tappable(
      <Card name="master" size={[BIG.width, 92]}>
        <sprite src="i/m/eqpDev/master" size={[80, 80]} x={-270} />
        <Text ref={self.masterLevel} role="heading" align="left" x={-216} y={18} />
        <Bar ref={self.masterBar} tone="amber" size={[470, 26]} x={19} y={-19} label={{ ref: self.masterGoal }} />
        <Arrow x={290} scale={0.7} />
      </Card>,
      { onTap: self.showMaster },
    )}
    <Heading text="强化属性" />
    <Attrs ref={self.attrs} />
    <node name="price" size={[BIG.width, 130]}>
      <Row node={self.costs} gap={60}>
        <NeedCell ref={self.silver} />
        <NeedCell ref={self.stones} />
      </Row>
      <Text ref={self.capLine} color={COLOR.red} fontSize={25} />
    </node>
    <Row gap={56}>
      <Btn name="strengthen" form="l" tone="jade" text="强化" onTap={self.strengthen} />
      <Btn name="oneKey" node={self.btnOneKey} form="l" text="一键强化" onTap={self.strengthenAll} />
    </Row>
  </BigPage>
));
