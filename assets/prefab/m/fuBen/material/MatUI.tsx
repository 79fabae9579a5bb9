import {
  art,
  Badge,
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  RoundBtn,
  Row,
  Stars,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { MATERIAL_RULES } from '#s/m/fuBen/ids';
import { MatItm } from '#s/m/fuBen/material/v/MatItm';
import { MatUI } from '#s/m/fuBen/material/v/MatUI';

const row = view(MatItm, (self) => (
  <Card name="instance" size={[BIG.width, 196]}>
    <Picture ref={self.picture} size={[190, 170]} x={-218}>
      <sprite src={art('fade')} color={COLOR.veil} size={[182, 70]} scaleY={-1} y={-46} />
      <sprite ref={self.title} y={-58} />
    </Picture>
    <Stars node={self.stars} lit={0} x={-40} y={64} />
    <Bar ref={self.bar} tone="amber" size={[216, 22]} x={2} y={30} label={{ ref: self.barText }} />
    <ItemRow node={self.prizes} side={84} anchor={[0, 0.5]} x={-106} y={-36} />
    <node node={self.open} x={222}>
      <Text text="次数" align="left" x={-78} y={40} />
      <Text ref={self.times} role="number" fontSize={25} x={-6} y={40} />
      <RoundBtn name="buy" kind="plus" x={54} y={40} onTap={self.buy} />
      <Btn name="challenge" node={self.challengeBtn} text="挑战" width={164} y={-36} onTap={self.challenge}>
        <Badge node={self.dot} x={72} y={24} />
      </Btn>
    </node>
    <node node={self.locked} x={222}>
      <sprite src={art('lock')} y={24} />
      <Text ref={self.condition} color={COLOR.red} size={[176, 32]} y={-28} />
    </node>
  </Card>
));

export default view(MatUI, (self) => (
  <BigPage name="MatUI" grows="list">
    <VirtualList ref={self.list} render={self.renderRow} item={row} stretch={0.5} size={[BIG.width, 908]} />
    <Row gap={28}>
      <Help msgId={MATERIAL_RULES} />
      <Btn name="buyAll" text="一键购买" tone="jade" form="l" onTap={self.buyAll} />
      <Btn name="sweepAll" node={self.sweepBtn} text="一键扫荡" tone="jade" form="l" onTap={self.sweepAll} />
    </Row>
  </BigPage>
));
