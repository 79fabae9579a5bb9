/*
 * Lays out the healing dialog: a health bar with its figure and state, the price, a button to heal
 * at once and a switch for automatic healing. The CureMb component fills these through refs and
 * handles the button and the switch.
 */
import { Bar, Btn, Card, Check, COLOR, DialogPage, Row, Text, view } from '#kit';
import { AUTO_CURE_AT_PERCENT } from '#s/m/boss/CureM';
import { CureMb } from '#s/m/boss/v/com/cure/CureMb';

/**
 * The percentage in the switch's text comes from AUTO_CURE_AT_PERCENT, so the wording follows that
 * constant.
 */
export default view(CureMb, (self) => (
  <DialogPage name="CureMb" size={[650, 482]} gap={18}>
    <Card deep size={[590, 160]}>
      <sprite src="i/m/boss/cure" x={-212} />
      <Text role="heading" text="当前生命" fontSize={30} align="left" x={-130} y={40} />
      <Bar ref={self.bar} tone="red" size={[390, 30]} x={65} y={-4} label={{ ref: self.health }} />
      <Text ref={self.state} color={COLOR.greenInk} fontSize={20} align="left" x={-130} y={-46} />
    </Card>
    <Row gap={4}>
      <Text text="消耗" />
      <sprite ref={self.coin} size={[34, 34]} />
      <Text ref={self.price} role="number" />
    </Row>
    <Btn name="cure" node={self.cureBtn} form="l" text="立即治疗" onTap={self.cure} />
    <Check
      name="autoCure"
      ref={self.auto}
      text={`生命不高于${AUTO_CURE_AT_PERCENT}%时自动治疗`}
      onChange={self.switchAuto}
    />
  </DialogPage>
));
