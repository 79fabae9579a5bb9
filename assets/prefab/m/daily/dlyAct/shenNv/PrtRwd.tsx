import { Btn, Card, DialogPage, Heading, Rich, Row, Text, VirtualList, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PrtRwd } from '#s/m/daily/v/escort/PrtRwd';
import { RobItm } from '#s/m/daily/v/escort/RobItm';
import { Price } from '../../parts';
import { Goddess, WIDTH } from './pieces';

const line = view(RobItm, (self) => (
  <Card size={[WIDTH - 24, 88]}>
    <Rich ref={self.Des} align="left" x={-266} y={19} />
    <Text ref={self.DYDes} role="name" align="left" x={-266} y={-19} />
    <Row node={self.MisNd} anchor={[0, 0.5]} height={34} x={-150} y={-19}>
      <Text ref={self.des} role="caption" />
      <Row node={self.MisCnt}>
        <Price />
      </Row>
    </Row>
  </Card>
));

export default view(PrtRwd, (self) => (
  <DialogPage name="PrtRwd" size={[650, 800]}>
    <Goddess ref={self.goddess} />
    <Heading text="护送奖励" />
    <ItemRow node={self.Priz} side={92} />
    <VirtualList
      ref={self.cnt}
      render={self.renderLine}
      item={line}
      size={[WIDTH, 214]}
      ground={<Card deep />}
      inset={10}
    ></VirtualList>
    <Btn name="Bt_LJ" text="领取" onTap={self.claim} />
  </DialogPage>
));
