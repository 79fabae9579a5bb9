import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { Tool } from '#m/uts/Tool';
import { page } from '#page/page';
import type { Feature } from '#s/reg/Feature';
import { GmLog } from './GmLog';

/** The console's button shows on a game masters' page, to a role that is one. */
function offerConsole(): void {
  const isMaster = RoleM.I.d.GM === 1;
  Tool.I.onLine = isMaster ? (values) => GmLog.I.add(...values) : null;
  if (isMaster) Views.GMEntry.Show();
  else Views.GMEntry.I?.colse();
}

export default {
  models() {
    if (page.gm !== undefined) E.I.addE(EId.On_RoleAttr_Change, offerConsole, GmLog.I);
  },
} satisfies Feature;
