import { Btn, Row, view } from '#kit';
import { PuhCGf } from '#s/m/pushGf/v/PuhCGf';
import { GiftPopup } from './parts';

export default view(PuhCGf, (self) => (
  <GiftPopup self={self} name="PuhCGf" vista="festival" gift="money">
    <Row node={self.prices} gap={40}>
      <Btn
        name="diamonds"
        node={self.diamondsBtn}
        form="l"
        tone="jade"
        label={{ ref: self.diamonds }}
        onTap={self.buyWithDiamonds}
      />
      <Btn name="buy" form="l" label={{ ref: self.money }} onTap={self.buy} />
    </Row>
    <Btn name="get" node={self.getBtn} form="l" text="领取" onTap={self.claim} />
  </GiftPopup>
));
