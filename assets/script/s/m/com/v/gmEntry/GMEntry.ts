import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';

const LAYOUT = 'p/m/com/GMEntry';

/** The game master's button on the main screen. */
export class GMEntry extends CmpBse {
  declare static readonly I: GMEntry | null;

  static Show(): void {
    if (!GMEntry.I) UIMgr.I.openPanel(LAYOUT, GmMgr.I.chatUI, { once: true });
  }

  open(): void {
    Views.GMTools.Show();
  }
}
