import { Plate, Text, tappable, view } from '#kit';
import { ActNIcon } from '#s/m/actNotice/v/ActNIcon';

export default view(ActNIcon, (self) =>
  tappable(
    <node name="ActNIcon" size={[88, 92]}>
      <sprite name="icon" ref={self.sp_icon} size={[68, 68]} y={10} />
      <Plate size={[94, 22]} y={-45} />
      <Text ref={self.lbl_time} role="count" fontSize={16} color="#6cf08a" y={-45} />
    </node>,
    { onTap: self.open },
  ),
);
