import { UIMgr } from '#m/ui/UIMgr';
import { CTBuff } from '#s/m/com/createTeam/v/CTBuff';
import { DrmLndM } from '../../DrmLndM';

/** The bonus that members of one family bring to the dream-land team. */
export class DLBuff extends CTBuff {
  static override Show(): void {
    const options = { prefabName: 'p/m/kuafu/drmLnd/DLBuff', title: '增益效果' };
    UIMgr.I.showWinFSmall1<DLBuff>(options, DrmLndM.I.funId, DrmLndM.I.getFamilyNum());
  }
}
