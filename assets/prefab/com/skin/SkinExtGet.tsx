import { CloseHint, Plate, Ribbon, Text, view } from '#kit';
import { SkinName, Stand } from '#prefab/com/skinParts';
import { Celebration } from '#prefab/m/grade/celebration';
import { SkinExtGet } from '#s/com/v/SkinExtGet';

export default view(SkinExtGet, (self) => (
  <Celebration name="SkinExtGet" onTap={self.colse}>
    <Ribbon label={{ ref: self.title }} y={360} />
    <Stand y={-70} scale={1.25}>
      <node name="figure" node={self.figure} />
    </Stand>
    <SkinName ref={self.namePlate} y={-190} />
    <Plate solid size={[460, 64]} y={-280}>
      <sprite name="emblem" ref={self.emblem} size={[96, 96]} x={-200} />
      <Text ref={self.text} role="light" fontSize={24} x={30} />
    </Plate>
    <CloseHint y={-380} />
  </Celebration>
));
