import { Heading, Rich, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { QmdjTp } from '#s/m/qmdj/v/QmdjTp';

export default view(QmdjTp, (self) => (
  <Popup self={self} name="QmdjTp" size={[560, 600]} title="阵法详情">
    <Row gap={20}>
      <ItemCell ref={self.icon} />
      <Text name="fzName" ref={self.fzName} role="heading" fontSize={42} />
    </Row>
    <Heading line={140} text="阵法效果" />
    <Rich name="desc1" ref={self.desc1} width={470} />
    <Heading line={140} text="阵法来历" />
    <Rich name="desc2" ref={self.desc2} width={470} />
    <Heading line={140} text="提升之道" />
    <Rich name="desc3" ref={self.desc3} width={470} />
  </Popup>
));
