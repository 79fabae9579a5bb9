/*
 * Tells the player that the connection is lost and offers to cancel or reconnect. The text and
 * both buttons go to `HearBeatTip` as nodes; the layout itself attaches no tap handler.
 */
import { Btn, Text, view } from '#kit';
import { HearBeatTip } from '#m/lgn/HearBeatTip';
import { Sheet } from '#prefab/m/login/parts';

export default view(HearBeatTip, (self) => (
  <Sheet name="HearBeatTip" size={[616, 360]} tone="red" title={{ text: '连接断开' }}>
    <Text node={self.node_content} fontSize={26} lineHeight={40} size={[530, 160]} wrap y={42} />
    <Btn name="cancel" node={self.node_cancel} form="l" tone="paper" text="取消" x={-136} y={-106} />
    <Btn name="sure" node={self.node_sure} form="l" text="重新连接" x={136} y={-106} />
  </Sheet>
));
