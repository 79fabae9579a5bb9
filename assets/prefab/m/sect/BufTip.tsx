import { Line, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { BufTip } from '#s/m/sect/fam/v/BufTip';

export default view(BufTip, (self) => (
  <Popup self={self} name="BufTip" size={[540, 300]} title="在线加成" gap={16}>
    <Row>
      <Text text="在线成员：" />
      <Text ref={self.l_dNum} role="number" fontSize={28} />
      <Text text="　捐献加成：" />
      <Text ref={self.l_bNum} role="number" fontSize={28} />
    </Row>
    <Line width={460} />
    <Text ref={self.l_tip} width={440} align="left" lineHeight={32} />
  </Popup>
));
