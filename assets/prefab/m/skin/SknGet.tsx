import { CloseHint, Row, Text, view } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { Celebration } from '#prefab/m/grade/celebration';
import { SknGet } from '#s/m/skin/v/SknGet';

export default view(SknGet, (self) => (
  <Celebration name="SknGet" onTap={self.colse}>
    <sprite src="i/com/g/img_gongxihuode" y={400} />
    <Stand y={-90} scale={1.3}>
      <node name="Anim" node={self.Anim} />
    </Stand>
    <Row name="name" y={-220} height={56}>
      <sprite name="SkXY" ref={self.SkXY} active={false} />
      <Text name="Skname" ref={self.Skname} role="count" fontSize={36} />
    </Row>
    <CloseHint size={[280, 40]} label={{ ref: self.time }} y={-330} />
  </Celebration>
));
