import { Card, COLOR, Text, view } from '#kit';
import { FxGlIm } from '#s/m/newAct/zdkh/v/odds/FxGlIm';

export default view(FxGlIm, (self) => (
  <Card name="FxGlIm" size={[520, 56]}>
    <Text name="LabelName" ref={self.LabelName} role="name" fontSize={23} align="left" x={-236} />
    <Text name="LabelProb" ref={self.LabelProb} fontSize={23} color={COLOR.greenInk} align="right" x={236} />
  </Card>
));
