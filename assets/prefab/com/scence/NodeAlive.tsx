/*
 * Shows the wait before an automatic revival, with a button to revive at once for a price.
 */
import { art, Btn, COLOR, Column, Plate, Row, Text, view } from '#kit';
import { NodeAlive } from '#s/m/com/v/NodeAlive';

/**
 * The price row and the button are bound as nodes of their own, apart from the countdown, so the
 * component can handle each separately.
 */
export default view(NodeAlive, (self) => (
  <Plate name="NodeAlive" solid size={[440, 300]}>
    <sprite src={art('glow')} size={[360, 220]} color={COLOR.red} opacity={70} y={20} />
    <Column gap={10} y={-14}>
      <Row height={84}>
        <Text name="seconds" ref={self.revT} role="title" fontSize={76} />
        <Text role="light" fontSize={24} text="秒后自动复活" />
      </Row>
      <Row name="price" node={self.price} gap={4}>
        <Text role="light" text="消耗" />
        <sprite ref={self.reSprite} size={[34, 34]} />
        <Text name="cost" ref={self.reCost} role="count" fontSize={22} />
      </Row>
      <Btn name="BRev" node={self.BRev} form="l" text="立即复活" onTap={self.revLife} />
    </Column>
  </Plate>
));
