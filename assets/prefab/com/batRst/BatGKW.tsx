import { Btn, Heading, Rich, Row, Text, view } from '#kit';
import { BatGKW } from '#s/m/result/v/BatGKW';
import { Banner, CloseHint, Hanging, Rays, Rewards, Sheet, TapVeil, TITLE_Y } from './parts';

export default view(BatGKW, (self) => (
  <node name="BatGKW">
    <TapVeil onTap={self.close} />
    <node name="panel" node={self.panel}>
      <Rays />
      <Hanging>
        <Sheet>
          <Heading
            name="nodeGuan"
            node={self.nodeGuan}
            line={150}
            label={{ ref: self.lblGuan, fontFamily: 'serif', fontSize: 28 }}
          />
          <Rewards node={self.view}>
            <Text node={self.lab_Tip1} role="caption" text="本次没有获得奖励" size={[400, 60]} fontSize={22} />
          </Rewards>
          <Rich ref={self.exmFgtT1} />
          <Rich ref={self.exmFgtT2} />
          <Row gap={48}>
            <Btn name="exitBtn" node={self.exitBtn} form="l" tone="red" text="退出队伍" onTap={self.leaveParty} />
            <Btn
              name="btnGet"
              node={self.btnGet}
              form="l"
              width={270}
              label={{ ref: self.btnLbl }}
              onTap={self.claim}
            />
          </Row>
        </Sheet>
        <CloseHint text="点击空白处关闭" />
      </Hanging>
      <Banner node={self.titleNode} text="挑战成功" y={TITLE_Y} />
    </node>
  </node>
));
