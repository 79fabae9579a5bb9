import { art, Ribbon, Text, turning, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Countdown } from '#prefab/com/widgets';
import { TitGet } from '#s/m/role/title/v/TitGet';

export default view(TitGet, (self) => (
  <node name="TitGet">
    <Veil name="img_black" opacity={220} with={[use(Tap, { handler: self.colse })]} />
    <sprite src={art('rays')} size={[640, 640]} color="#ffd877" opacity={170} y={30} with={[turning(24)]} />
    <sprite src={art('glow')} size={[560, 320]} color="#fff3c8" opacity={170} y={30} />
    <Ribbon text="获得称号" y={240} />
    <sprite name="SpriteTitle" node={self.picture} y={30} scale={1.8} />
    <Text role="light" fontSize={24} text="称号属性已永久生效" y={-170} />
    <Countdown name="LabelTime" ref={self.countdown} role="light" bTmFm={false} suffix="秒后自动关闭" y={-220} />
  </node>
));
