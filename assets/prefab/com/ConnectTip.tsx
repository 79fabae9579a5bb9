/*
 * Shows a notice on paper above a veil, its text wrapped within 500 pixels. The confirm and close
 * buttons call separate handlers, so the two ways out can act differently.
 */
import { Btn, Paper, RoundBtn, Text, TitlePlate, Veil, view } from '#kit';
import { ConnectTip } from '#s/com/v/ConnectTip';

export default view(ConnectTip, (self) => (
  <node>
    <Veil />
    <Paper size={[580, 340]}>
      <TitlePlate text="提示" y={174} />
      <Text name="info" ref={self.lbl_info} fontSize={25} size={[500, 140]} wrap y={40} />
      <Btn name="sure" form="l" text="确定" y={-96} onTap={self.btnSure} />
      <RoundBtn kind="close" onTap={self.btnClose} x={272} y={160} />
    </Paper>
  </node>
));
