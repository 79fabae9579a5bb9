/*
 * Lays out the dialog for calling helpers to a boss: two cards that describe the team and family
 * bonuses, a check for calling family first, which starts checked, and buttons to cancel or call.
 */
import { Btn, Card, Check, DialogPage, Rich, Row, Text, view } from '#kit';
import { CalTip } from '#s/m/boss/pstBos/v/CalTip';

/**
 * Without as const each entry would be an array of mixed types, and title, icon and ref would lose
 * their separate types.
 */
export default view(CalTip, (self) => (
  <DialogPage name="CalTip" size={[650, 500]}>
    {(
      [
        ['组队增益', 'ally', self.ZDZYDes],
        ['家族增益', 'sect', self.JZZYDes],
      ] as const
    ).map(([title, icon, ref]) => (
      <Card size={[590, 120]}>
        <sprite src={`i/com/fn/${icon}`} x={-228} />
        <Text role="heading" text={title} align="left" x={-166} y={22} />
        <Rich ref={ref} align="left" width={440} x={-166} y={-20} />
      </Card>
    ))}
    <Check name="tog" ref={self.tog} checked text="优先召唤家族成员" />
    <Row gap={60}>
      <Btn name="BT_Canel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="BT_OK" text="召唤助战" onTap={self.call} />
    </Row>
  </DialogPage>
));
