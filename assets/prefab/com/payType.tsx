/*
 * Lays out the payment dialog: a deep card with the goods name and amount, two payment choices and
 * a pay button. The choices sit under one ToggleContainer, which makes them a radio group, so
 * checking one unchecks the other. The layout only shows state and passes on taps: closing goes to
 * `dismiss` and paying to `pay`.
 */
import { ToggleContainer } from '#engine';
import { art, Btn, Card, COLOR, Paper, RoundBtn, Row, Text, TitlePlate, toggling, use, Veil, view } from '#kit';
import { PayType } from '#m/com/PayType';

const WIDTH = 500;
const CHOICE = [242, 84] as const;

/**
 * The "off" box is always drawn, and the "on" node covers it with the chosen frame, the same box
 * and the mark. With a width of 242 and x at 129, the outer edge is 129 + 121 = 250, half of
 * WIDTH, so the pair lines up with the goods card and keeps 16 between them.
 */
function Choice({ name, text, x, checked }: { name: string; text: string; x: number; checked?: boolean }) {
  return toggling(
    <Card name={name} size={CHOICE} x={x}>
      <sprite name="off" src={art('check-box')} x={-80} />
      <node name="on">
        <sprite src={art('cell-chosen')} size={CHOICE} />
        <sprite src={art('check-box')} x={-80} />
        <sprite src={art('check-mark')} x={-80} />
      </node>
      <Text role="name" text={text} color={COLOR.text} fontSize={27} align="left" x={-48} />
    </Card>,
    { checked },
  );
}

export default view(PayType, (self) => (
  <node name="payType">
    <Veil />
    <Paper name="panel" size={[580, 470]}>
      <TitlePlate text="选择支付方式" width={360} y={236} />
      <RoundBtn kind="close" name="BtnClose" node={self.BtnClose} onTap={self.dismiss} x={272} y={226} />
      <Card deep size={[WIDTH, 148]} y={106}>
        <Text ref={self.txt_goodsname} role="name" fontSize={28} size={[WIDTH - 40, 40]} y={32} />
        <Row gap={6} y={-26}>
          <Text ref={self.txt_addValue} role="number" fontSize={46} color={COLOR.red} />
          <Text text="元" fontSize={26} />
        </Row>
      </Card>
      <node name="Type1" node={self.Type1} y={-34} with={[use(ToggleContainer)]}>
        <Choice name="toggle1" text="微信支付" x={-129} checked />
        <Choice name="toggle2" text="支付宝" x={129} />
      </node>
      <Btn name="BtnPay" node={self.BtnPay} onTap={self.pay} form="l" text="立即支付" y={-154} />
    </Paper>
  </node>
));
