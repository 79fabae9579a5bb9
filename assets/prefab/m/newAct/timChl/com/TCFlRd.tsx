import { art, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { TCFlRd } from '#s/m/newAct/timChl/v/TCFlRd';

export default view(TCFlRd, (self) =>
  tappable(
    <sprite name="TCFlRd" src={art('frame-card')} size={[108, 138]}>
      <Text ref={self.floor} role="heading" fontSize={23} y={48} />
      <ItemCell name="drop" node={self.drop} side={72} y={-14} />
      <sprite name="passed" node={self.passed} src={art('seal-passed')} scale={0.55} y={-14} active={false} />
      <sprite name="selected" node={self.selected} src={art('cell-chosen')} size={[112, 142]} active={false} />
    </sprite>,
    { onTap: self.tap },
  ),
);
