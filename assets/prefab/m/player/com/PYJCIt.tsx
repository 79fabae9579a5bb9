import { art, COLOR, Text, tappable, view } from '#kit';
import { PYJCIt } from '#s/m/player/info/v/mecha/PYJCIt';
import { Tag } from './pageParts';

export default view(PYJCIt, (self) =>
  tappable(
    <node name="PYJCIt" size={[130, 122]}>
      <sprite ref={self.border} size={[90, 90]} y={14} />
      <sprite ref={self.icon} y={14} scale={0.9} />
      <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[90, 90]} y={14} />
      <Text ref={self.lab_Lv} role="count" fontSize={18} align="right" x={40} y={-16} />
      <Text ref={self.lab_Count} role="count" fontSize={18} color={COLOR.gold} align="right" x={42} y={46} />
      <Tag name="worn" node={self.n_Wear} text="使用" x={-26} y={46} />
      <Text ref={self.lab_Name} role="name" fontSize={20} y={-46} />
    </node>,
    { onTap: self.onTap },
  ),
);
