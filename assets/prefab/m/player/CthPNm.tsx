import { COLOR, Plate, Row, Text, view } from '#kit';
import { CthPNm } from '#s/m/sect/zoo/v/marks/CthPNm';

/** The name of a park's pet, under its feet. */
export default view(CthPNm, (self) => (
  <node name="CthPNm">
    <Row name="line" gap={4} height={30}>
      <sprite name="rarity" ref={self.rarity} size={[44, 24]} />
      <Text name="petName" ref={self.petName} role="light" fontSize={21} outline={[COLOR.lacquerInk, 3.2]} />
    </Row>
    <sprite name="badge" ref={self.badge} size={[44, 44]} x={62} y={72} />
    <sprite name="SpriteCurrS" node={self.SpriteCurrS} src="i/m/sect/zoo/king" y={150} active={false} />
    <Plate name="speech" node={self.speech} size={[190, 44]} y={196} active={false}>
      <Text ref={self.words} role="light" fontSize={18} size={[175, 36]} />
    </Plate>
  </node>
));
