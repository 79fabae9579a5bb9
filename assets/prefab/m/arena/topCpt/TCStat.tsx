import { Btn, Card, DialogPage, Picture, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { TCStat } from '#s/m/arena/topCpt/v/TCStat';

export default view(TCStat, (self) => (
  <DialogPage name="TCStat" size={[710, 814]}>
    <Picture src="i/m/arena/topCpt/top" size={[650, 560]}>
      <node name="node_tu" node={self.node_tu} />
    </Picture>
    <Card deep size={[650, 156]}>
      <node name="node_1" node={self.node_1}>
        <Text role="heading" text="恭喜晋级十六强！淘汰赛开始时间" y={26} />
        <Text ref={self.t_Time1} role="number" fontSize={28} y={-24} />
      </node>
      <node name="node_2" node={self.node_2}>
        <Countdown ref={self.t_Time2} timeFm="i:s" endLb="00:00" prefix="轮到您上场了，剩余准备时间：" y={46} />
        <Btn name="btn_enter" form="l" text="前往参赛" onTap={self.enter} y={-22} />
      </node>
      <Text node={self.node_3} role="heading" text="本届比赛已结束，奖励已通过邮件发放" />
    </Card>
  </DialogPage>
));
