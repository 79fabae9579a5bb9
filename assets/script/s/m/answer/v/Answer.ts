import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showEntries } from '#s/com/item/itemLists';

/** The window of the questionnaire. */
export class Answer extends CmpBse {
  declare static readonly I: Answer | null;

  static Show(): void {
    UIMgr.I.showPrefab('p/m/answer/Answer', GmMgr.I.defaultUI);
  }

  prizes!: Node;

  override onLoad(): void {
    showEntries(this.prizes, String(Config.I.Cfg_Config_Data.InvestigationPrize ?? ''), { needName: true });
  }
}
