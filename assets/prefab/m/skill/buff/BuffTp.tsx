import { Card, Text, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Popup } from '#prefab/com/popup';
import { BuffTp } from '#s/m/skill/v/buff/BuffTp';

export default view(BuffTp, (self) => (
  <Popup self={self} name="BuffTp" size={[520, 340]} title="增益详情">
    <node name="head" size={[440, 100]}>
      <SkillCell ref={self.iconNd} side={96} x={-168} />
      <Text name="name" ref={self.nameLb} role="name" fontSize={28} align="left" x={-100} y={22} />
      <Text name="what" ref={self.lab_lvName} align="left" x={-100} y={-22} />
      <Text name="level" ref={self.levLb} role="number" align="left" x={-30} y={-22} />
    </node>
    <Card deep size={[440, 124]}>
      <Text name="text" ref={self.descLb} size={[404, 104]} wrap />
    </Card>
  </Popup>
));
