import { Btn, Row, Text, view } from '#kit';
import { PuhXGf } from '#s/m/pushGf/v/PuhXGf';
import { GiftPopup } from './parts';

export default view(PuhXGf, (self) => (
  <GiftPopup self={self} name="PuhXGf" vista="jade" gift="jade">
    <Btn name="buy" form="l" onTap={self.buy}>
      <Row height={40} y={2}>
        <sprite ref={self.costIcon} size={[34, 34]} />
        <Text ref={self.price} role="number" fontSize={29} color="#7c3408" />
      </Row>
    </Btn>
  </GiftPopup>
));
