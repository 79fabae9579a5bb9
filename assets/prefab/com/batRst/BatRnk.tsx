import { Btn, Card, Heading, Row, Text, view } from '#kit';
import { BatRnk } from '#s/m/boss/v/world/BatRnk';
import { Banner, CloseHint, Hanging, Rays, Rewards, Sheet, TapVeil, TITLE_Y } from './parts';

export default view(BatRnk, (self) => (
  <node name="BatRnk">
    <TapVeil onTap={self.colse} />
    <Rays />
    <Hanging>
      <Sheet>
        <Row>
          {['本次伤害', '伤害排名', '累计伤害'].map((caption, index) => (
            <Card deep size={[186, 96]}>
              <Text role="caption" text={caption} y={22} />
              <Text ref={self.figures[index]} role="number" fontSize={30} y={-16} />
            </Card>
          ))}
        </Row>
        <Heading text="获得奖励" line={150} />
        <Rewards node={self.rewards}>
          <Text node={self.nothing} role="caption" text="本次没有获得奖励" size={[400, 60]} fontSize={22} />
        </Rewards>
        <Btn name="btnGet" form="l" width={270} label={{ ref: self.btnLbl }} onTap={self.colse} />
      </Sheet>
      <CloseHint text="点击空白处关闭" />
    </Hanging>
    <Banner text="挑战结束" y={TITLE_Y} />
  </node>
));
