import { art, Plate, place, Text, use, view } from '#kit';
import Skill from '#prefab/m/com/SkItem';
import { SkItem } from '#s/com/v/SkItem';
import { FSkItm } from '#s/m/fairy/v/tips/FSkItm';

export default view(FSkItm, (self) => (
  <node name="FSkItm" size={[92, 92]}>
    {place(Skill, { with: [use(SkItem, { ref: self.cell })] })}
    <Plate solid name="SpriteBg3" node={self.SpriteBg3} size={[98, 30]} active={false}>
      <Text name="LabelLock" ref={self.LabelLock} role="count" fontSize={19} />
    </Plate>
    <sprite name="ext" node={self.extMark} src={art('tag')} size={[34, 28]} x={-30} y={32} active={false}>
      <Text role="count" fontSize={19} text="仙" />
    </sprite>
  </node>
));
