import { COLOR, Row, Text, TitlePlate, view } from '#kit';
import { SkName } from '#s/com/v/SkName';

export default view(SkName, (self) => (
  <node name="SkName" size={[340, 62]}>
    <TitlePlate width={340} />
    <Row height={44} gap={8}>
      <sprite name="quality" ref={self.SkXY} />
      <Text name="name" ref={self.SkNa} role="title" fontSize={29} />
      <Text name="stars" ref={self.StarL} role="count" color={COLOR.gold} />
    </Row>
  </node>
));
