import { art, Text } from '#kit';

export default (
  <node name="GuanIt">
    <sprite name="SpriteBg1" src={art('medal-red')} size={[92, 92]} />
    <sprite name="SpriteHead" size={[74, 74]} />
    <node name="SpriteBg2" />
    <sprite name="SpritePass" src={art('seal-passed')} scale={0.6} x={18} y={-20} />
    <node name="NodeBatAni" x={34} y={30} scale={0.8} />
    <Text name="LabelGuan" role="heading" fontFamily="serif" fontSize={20} y={-61} />
  </node>
);
