import { art, Badge, Text, tappable, view } from '#kit';
import { ZZJZBx } from '#s/m/kuaFu/zzjz/v/ZZJZBx';

export default view(ZZJZBx, (self) =>
  tappable(
    <node name="ZZJZBx" size={[110, 120]}>
      <node name="EffectDot" node={self.glow} scale={1.2} y={16} />
      <sprite ref={self.box} size={[80, 80]} y={16} />
      <sprite src={art('star-on')} size={[26, 26]} x={-16} y={-42} />
      <Text ref={self.starLab} role="number" fontSize={23} align="left" y={-42} />
      <Badge node={self.red} x={36} y={46} active={false} />
    </node>,
    { onTap: self.open },
  ),
);
