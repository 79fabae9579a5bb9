import { Btn, Column, Paper, Picture, RoundBtn, Row, Text, Veil, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { LOGIN_GIFT } from '#s/m/login/ids';
import { loginGainAlert } from '#s/m/login/v/loginGainAlert';

export default view(loginGainAlert, (self) => (
  <node name="loginGift">
    <Veil />
    <Paper size={[660, 620]}>
      <Column gap={16}>
        <Picture name="node_vip" src="i/m/login/gift" size={[600, 240]} />
        <Text role="heading" text="初入仙途，师门为你备下五份薄礼" />
        <Row gap={22}>
          {LOGIN_GIFT.map((_id, index) => (
            <ItemCell ref={self.spriteProps[index]} side={96} named />
          ))}
        </Row>
        <Btn name="node_lingJiang" form="l" text="立即领取" onTap={self.btnVIP} />
      </Column>
      <RoundBtn name="btnClose" kind="close" x={312} y={298} onTap={self.btnVIP} />
    </Paper>
  </node>
));
