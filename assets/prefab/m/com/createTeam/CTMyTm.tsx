import { Btn, Column, Picture, place, Row, TitlePlate, use, view } from '#kit';
import { CTMyTm } from '#s/m/com/createTeam/v/CTMyTm';
import { CTRole } from '#s/m/com/createTeam/v/CTRole';
import { ROW_WIDTH, startsWhenFull, TeamSlot, teamTerms } from './pieces';

const seat = view(CTRole, (self) => (
  <node name="seat" size={[170, 280]}>
    <TeamSlot node={self.slot} onDark />
    <TitlePlate node={self.leaderMark} tone="red" text="队长" size={[170, 62]} scale={0.6} y={104} />
    <Btn name="invite" node={self.inviteBtn} text="邀请" tone="jade" form="s" y={-118} onTap={self.invite} />
    <Btn name="kick" node={self.kickBtn} text="请离" tone="red" form="s" y={-118} onTap={self.kick} />
  </node>
));

/** What stands below the picture, which takes the rest of the page. */
const FOOT = 330;

export default view(CTMyTm, (self) => (
  <node name="CTMyTm" size={[ROW_WIDTH, 750]} pin={{ top: 0, bottom: 0 }}>
    <Picture src="i/com/vista/heaven" size={[ROW_WIDTH, 750 - FOOT]} pin={{ top: 0, bottom: FOOT }}>
      {[0, 1, 2].map((index) =>
        place(seat, { x: (index - 1) * 186, y: 14, with: [use(CTRole, { ref: self.members[index] })] }),
      )}
    </Picture>
    <Column size={[ROW_WIDTH, FOOT]} pin={{ bottom: 0 }} justify="end" gap={12}>
      {teamTerms(self)}
      <node size={[ROW_WIDTH, 56]}>
        <node node={self.autoRow}>{startsWhenFull(self)}</node>
      </node>
      <Row gap={40}>
        <Btn name="exit" tone="paper" form="l" text="解散队伍" label={{ ref: self.exitText }} onTap={self.exit} />
        <Btn name="fight" node={self.fightBtn} form="l" text="开始战斗" onTap={self.fight} />
        <Btn name="wait" node={self.waitBtn} tone="off" form="l" text="等待开始" onTap={self.fight} />
      </Row>
    </Column>
  </node>
));
