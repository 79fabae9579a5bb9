/*
 * Fills the shared bonusPage layout for DLBuff, adding a confirm button that calls colse.
 */
import { Btn, view } from '#kit';
import { bonusPage } from '#prefab/m/com/createTeam/CTBuff';
import { DLBuff } from '#s/m/kuaFu/drmLnd/v/team/DLBuff';

export default view(DLBuff, (self) => bonusPage(self, 'DLBuff', <Btn name="subBtn" text="确定" onTap={self.colse} />));
