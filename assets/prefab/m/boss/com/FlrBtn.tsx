import { Badge, FACE, Text, tappable, view } from '#kit';
import { FlrBtn } from '#s/m/boss/v/strip/FlrBtn';

export const FLOOR_SIZE = [106, 56] as const;

export default view(FlrBtn, (self) =>
  tappable(
    <sprite name="FlrBtn" ref={self.face} src="i/com/b/btn_biaoqian1" size={FLOOR_SIZE}>
      <Text name="LabelFloor" ref={self.LabelFloor} fontFamily={FACE.serif} fontSize={25} size={[92, 36]} />
      <Badge name="redDot" node={self.redDot} x={44} y={20} active={false} />
    </sprite>,
    { onTap: self.tapped },
  ),
);
