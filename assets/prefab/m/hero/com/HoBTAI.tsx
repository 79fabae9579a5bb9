import { art, Plate, Row, Text, view } from '#kit';
import { HoBTAI } from '#s/m/hero/v/bond/HoBTAI';

export default view(HoBTAI, (self) => (
  <node name="HoBTAI">
    <sprite src={art('pedestal')} y={-4} scale={0.45} />
    <node name="NodeAni" node={self.NodeAni} scale={0.85} />
    <Plate solid size={[176, 58]} y={-52}>
      <Row name="Layout" height={26} gap={6} y={13}>
        <Text name="LabelName" ref={self.LabelName} role="light" fontSize={20} />
        <Text name="LabelLv" ref={self.LabelLv} node={self.grown[0]} role="count" fontSize={19} />
      </Row>
      <Row height={26} gap={4} y={-13}>
        <Text name="LabelState" ref={self.LabelState} role="light" fontSize={18} />
        <Row name="Layout1" node={self.grown[1]} height={26} gap={0}>
          <Text name="LabelStar" ref={self.LabelStar} role="light" fontSize={18} />
          <sprite name="SpriteStar" ref={self.SpriteStar} size={[22, 22]} />
          <Text role="light" fontSize={18} text=")" />
        </Row>
      </Row>
    </Plate>
    <sprite name="Sprite" node={self.grown[2]} src={art('tag')} size={[54, 28]} x={-60} y={-6}>
      <Text name="LabelJie" ref={self.LabelJie} role="count" fontSize={18} />
    </sprite>
  </node>
));
