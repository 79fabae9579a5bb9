import { Btn, Card, Check, Column, Field, Picture, place, Row, Text, TitlePlate, use, view } from '#kit';
import { CTMyTm } from '#s/m/com/createTeam/v/CTMyTm';
import { CTRole } from '#s/m/com/createTeam/v/CTRole';
import { ROW_WIDTH, TeamSlot } from './pieces';

const seat = view(CTRole, (self) => (
  <node name="seat" size={[170, 280]}>
    <TeamSlot node={self.slot} onDark />
    <TitlePlate node={self.leaderMark} tone="red" text="队长" size={[170, 62]} scale={0.6} y={104} />
    <Btn name="invite" node={self.inviteBtn} text="邀请" tone="jade" form="s" y={-118} onTap={self.invite} />
    <Btn name="kick" node={self.kickBtn} text="请离" tone="red" form="s" y={-118} onTap={self.kick} />
  </node>
));

/** What stands below the picture, which takes the rest of the page. */
const FOOT = 358;

export default view(CTMyTm, (self) => (
  <node name="CTMyTm" size={[ROW_WIDTH, 750]} pin={{ top: 0, bottom: 0 }}>
    <Picture src="i/com/vista/heaven" size={[ROW_WIDTH, 750 - FOOT]} pin={{ top: 0, bottom: FOOT }}>
      {[0, 1, 2].map((index) =>
        place(seat, { x: (index - 1) * 186, y: 14, with: [use(CTRole, { ref: self.members[index] })] }),
      )}
    </Picture>
    <Column size={[ROW_WIDTH, FOOT]} pin={{ bottom: 0 }} justify="end" gap={12}>
      <Card size={[ROW_WIDTH, 88]}>
        <Text text="战力要求" align="left" x={-272} />
        <Field name="limit" ref={self.limit} width={280} x={-14} box={{ numeric: true, maxLength: 12 }} />
        <Btn name="save" node={self.leaderOnly[0]} text="设置" tone="paper" form="s" x={214} onTap={self.saveLimit} />
      </Card>
      <Card size={[ROW_WIDTH, 88]}>
        <Text text="家族成员" align="left" x={-272} />
        <Text ref={self.family} role="number" fontSize={24} align="left" x={-150} />
        <Btn
          name="shout"
          node={self.leaderOnly[1]}
          text="喊话"
          tone="jade"
          form="s"
          x={60}
          onTap={self.chooseChannel}
        />
        <Btn name="bonus" text="家族加成" tone="paper" form="s" width={140} x={204} onTap={self.showBonus} />
      </Card>
      <node size={[ROW_WIDTH, 56]}>
        <node node={self.autoRow}>
          <Check name="auto" ref={self.auto} x={-96} onChange={self.onAutoToggle} />
          <Text ref={self.autoText} align="left" x={-70} />
        </node>
      </node>
      <Row gap={40}>
        <Btn name="exit" tone="paper" form="l" text="解散队伍" label={{ ref: self.exitText }} onTap={self.exit} />
        <Btn name="fight" node={self.fightBtn} form="l" text="开始战斗" onTap={self.fight} />
        <Btn name="wait" node={self.waitBtn} tone="off" form="l" text="等待开始" onTap={self.fight} />
      </Row>
    </Column>
  </node>
));
