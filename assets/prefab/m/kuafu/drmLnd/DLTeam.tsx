/*
 * Fills the shared firstTeamPage layout for DLTeam, adding a confirm button that calls colse.
 */
import { Btn, view } from '#kit';
import { firstTeamPage } from '#prefab/m/com/createTeam/CTTeam';
import { DLTeam } from '#s/m/kuaFu/drmLnd/v/team/DLTeam';

export default view(DLTeam, (self) =>
  firstTeamPage(self, 'DLTeam', <Btn name="subBtn" text="确定" onTap={self.colse} />),
);
