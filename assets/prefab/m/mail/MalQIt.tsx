import { Btn, Card, Rich, Text, view } from '#kit';
import { MalQIt } from '#s/m/mail/v/MalQIt';

export default view(MalQIt, (self) => (
  <Card name="MalQIt" height={120}>
    <sprite ref={self.sprWin} x={-268} />
    <Rich ref={self.rtDesc} align="left" width={380} x={-212} y={16} />
    <Text ref={self.lblTime} role="caption" align="left" x={-212} y={-34} />
    <Btn name="btnPlayback" form="s" text="回放" x={250} y={25} onTap={self.playBack} />
    <Btn name="btnShare" node={self.btnShare} form="s" tone="jade" text="分享" x={250} y={-25} onTap={self.share} />
  </Card>
));
