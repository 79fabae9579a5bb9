import { Btn, Row, Strip, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { LhbDOK } from '#s/m/pt/v/lhb/LhbDOK';

export default view(LhbDOK, (self) => (
  <Popup self={self} name="LhbDOK" size={[600, 460]} title="确认提现">
    {['提现方式', '到账', '扣除余额', '当前余额'].map((caption, index) => (
      <Strip size={[500, 52]}>
        <Text text={caption} fontSize={24} align="left" x={-220} />
        <Text ref={self.values[index]} role="number" fontSize={26} align="right" x={220} />
      </Strip>
    ))}
    <Row gap={50} height={90}>
      <Btn name="cancel" tone="paper" text="取消" onTap={self.colse} />
      <Btn name="confirm" text="确定" onTap={self.confirm} />
    </Row>
  </Popup>
));
