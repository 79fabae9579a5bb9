import { Btn, Column, Row, Text, view } from '#kit';
import { SSLBBtn } from '#s/com/SSLBBtn';

export default view(SSLBBtn, (self) => (
  <Column name="SSLBBtn" size={[380, 108]}>
    <Row name="gains" height={34} gap={4}>
      <sprite name="icon" ref={self.iconSp} size={[34, 34]} />
      <Text name="count" ref={self.costNumLab} role="number" />
      <Text name="shares" ref={self.desc1} />
    </Row>
    <Row name="buttons" gap={20}>
      <Btn name="buy" node={self.btnBuy} label={{ ref: self.buyLab }} onTap={self.onBuy} />
      <Btn name="exchange" node={self.btnExe} tone="jade" onTap={self.onExchange}>
        <Row name="cost" height={34} gap={4}>
          <sprite name="icon" ref={self.exeSp} size={[34, 34]} />
          <Text name="count" ref={self.exeNumLab} role="count" fontSize={24} />
          <Text role="count" fontSize={24} text="兑换" />
        </Row>
      </Btn>
    </Row>
  </Column>
));
