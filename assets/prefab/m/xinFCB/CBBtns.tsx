import { Btn, Row, Strip, Text, view } from '#kit';
import { CBBtns } from '#s/m/xinFCB/v/wheel/CBBtns';

export default view(CBBtns, (self) => (
  <node name="CBBtns" size={[520, 116]}>
    {[0, 1].map((at) => (
      <Strip size={[150, 36]} x={at ? 135 : -135} y={40}>
        <Row gap={6} height={32}>
          <sprite ref={self.icons[at]} size={[32, 32]} />
          <Text ref={self.prices[at]} role="number" color="#ffffff" fontSize={24} />
        </Row>
      </Strip>
    ))}
    <Btn name="btnXB1" form="l" tone="jade" text="抽奖1次" x={-135} y={-20} onTap={self.turnOnce} />
    <Btn name="btnXB10" form="l" text="抽奖10次" x={135} y={-20} onTap={self.turnTenTimes} />
  </node>
));
