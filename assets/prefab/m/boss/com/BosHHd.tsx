import { art, Plate, Text, tappable, view } from '#kit';
import { BosHHd } from '#s/m/boss/v/home/BosHHd';

export default view(BosHHd, (self) =>
  tappable(
    <node name="BosHHd" size={[112, 112]}>
      <sprite src={art('medal-purple')} size={[104, 104]} />
      <sprite name="SpriteHead" ref={self.SpriteHead} size={[82, 82]} />
      <Plate name="SpriteTimeBg" node={self.SpriteTimeBg} solid size={[104, 28]} y={-40} active={false}>
        <Text name="LabelTime" ref={self.LabelTime} role="count" fontSize={18} />
      </Plate>
    </node>,
  ),
);
