/*
 * Popup that asks for a yes or no on the text in tip. Cancel calls colse and carries the leaves
 * flag, while the other button calls confirm.
 */
import { Btn, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { OpenBoxTipe } from '#s/m/kuaFu/v/popups/OpenBoxTipe';

export default view(OpenBoxTipe, (self) => (
  <Popup self={self} name="OpenBoxTipe" size={[600, 380]} title="提示">
    <Text ref={self.tip} fontSize={25} size={[500, 170]} />
    <Row gap={50}>
      <Btn name="btn_canel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="btn_ok" text="确定" onTap={self.confirm} />
    </Row>
  </Popup>
));
