/*
 * Lays out a row of the blocking list for `SocItm`: a fixed picture, the nickname and a button
 * that calls `lift`.
 */
import { Btn, Card, COLOR, Text, view } from '#kit';
import { SocItm } from '#s/m/newCht/v/window/SocItm';

export default view(SocItm, (self) => (
  <Card name="SocItm" size={[540, 88]}>
    <sprite src="i/com/g/role_moren" size={[62, 62]} x={-222} />
    <Text ref={self.nick} role="name" color={COLOR.text} align="left" size={[290, 34]} x={-176} />
    <Btn name="lift" form="s" tone="jade" width={132} text="解除屏蔽" x={190} onTap={self.lift} />
  </Card>
));
