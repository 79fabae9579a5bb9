import { Btn, Card, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { DFTipe } from '#s/m/friend/v/DFTipe';
import { Face } from './parts';

export default view(DFTipe, (self) => (
  <Popup self={self} name="DFTipe" size={[600, 390]} title="提示" gap={26}>
    <Card size={[520, 116]}>
      <Face ref={self.face} />
    </Card>
    <Text ref={self.txt_Warn} fontSize={26} />
    <Row gap={60}>
      <Btn name="btn_canel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="btn_ok" tone="red" text="确定" onTap={self.confirm} />
    </Row>
  </Popup>
));
