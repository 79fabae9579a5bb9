/*
 * Card for one team in the list, with a title, three seats and a join button. Seats are bound to
 * roleArr by index and stand 138 apart, at x -212, -74 and 64.
 */
import { Btn, Card, Rich, view } from '#kit';
import { ROW_WIDTH, TeamSlot } from '#prefab/m/com/createTeam/pieces';
import { DLDLIt } from '#s/m/kuaFu/drmLnd/v/team/DLDLIt';

export default view(DLDLIt, (self) => (
  <Card name="DLDLIt" size={[ROW_WIDTH, 226]}>
    <Rich ref={self.titleRT} fontSize={23} align="left" x={-272} y={86} />
    {[0, 1, 2].map((seat) => (
      <TeamSlot node={self.roleArr[seat]} x={-212 + seat * 138} y={-24} />
    ))}
    <Rich ref={self.minFvRT} fontSize={19} x={210} y={24} />
    <Btn name="joinBtn" node={self.joinBtn} text="加入" tone="jade" width={132} x={210} y={-32} onTap={self.join} />
  </Card>
));
