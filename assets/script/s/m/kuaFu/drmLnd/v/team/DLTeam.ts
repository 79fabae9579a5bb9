import { UIMgr } from '#m/ui/UIMgr';
import { type ClearedStage, CTTeam } from '#s/m/com/createTeam/v/CTTeam';

/** The team that was the first to clear a checkpoint of the dream land. */
export class DLTeam extends CTTeam {
  static override Show(record: ClearedStage): void {
    UIMgr.I.showWinFSmall1<DLTeam>({ prefabName: 'p/m/kuafu/drmLnd/DLTeam', title: '首通队伍' }, record);
  }
}
