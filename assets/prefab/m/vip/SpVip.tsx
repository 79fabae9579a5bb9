import { Btn, Card, DialogPage, Heading, Picture, Row, Strip, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SpVip } from '#s/m/vip/v/SpVip';

export default view(SpVip, (self) => (
  <DialogPage name="SpVip" size={[650, 700]}>
    <Picture src="i/m/vip/service" size={[590, 200]} />
    <Row>
      {(
        [
          ['今日充值', self.today],
          ['累计充值', self.total],
        ] as const
      ).map(([text, value]) => (
        <Strip size={[291, 40]}>
          <Text text={text} align="left" x={-132} />
          <Text ref={value} role="number" align="right" x={132} />
        </Strip>
      ))}
    </Row>
    <Heading text="会员礼包" line={170} />
    <ItemRow node={self.prizes} side={92} gap={24} />
    <Card deep size={[590, 100]}>
      <Text name="contacts" ref={self.contacts} fontSize={26} size={[560, 86]} wrap />
    </Card>
    <Row height={76}>
      <Btn name="btnCopy" node={self.btnCopy} form="l" text="复制" active={false} onTap={self.copy} />
      <Btn name="btnCharge" node={self.btnCharge} form="l" text="前往充值" active={false} onTap={self.recharge} />
    </Row>
  </DialogPage>
));
