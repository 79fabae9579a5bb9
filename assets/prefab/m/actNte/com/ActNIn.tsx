import { Plate, Text, tappable, view } from '#kit';
import { ActNIn } from '#s/m/actNte/v/lobby/ActNIn';

export default view(ActNIn, (self) =>
  tappable(
    <node name="ActNIn" size={[120, 150]}>
      <sprite ref={self.sp_icon} size={[74, 74]} y={32} />
      <Text ref={self.lbl_name} role="title" fontSize={22} y={-8} />
      <Plate solid size={[104, 48]} y={-46}>
        <Text ref={self.lbl_state} role="light" fontSize={18} y={10} />
        <Text ref={self.lbl_time} role="count" fontSize={17} y={-11} />
      </Plate>
    </node>,
    { onTap: self.onTap },
  ),
);
