import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ActM } from '#s/m/activy/ActM';
import { RId } from '#s/m/redDot/RId';
import { FndXan } from '../draw/FndXan';
import { showOnly } from './showOnly';
import type { XBTogC } from './XBTogC';

/** The page of the draws: a tab for each hunt, and the draw page of the chosen one. */
export class XBView extends CmpBse {
  tabs!: XBTogC;
  pageBox!: Node;

  init(actId: number): void {
    this.addE(EId.On_ActivityTimeChange, this.tagTabs);
    this.tabs.init(actId, (chosen) =>
      showOnly(this.pageBox, 'p/m/newAct/fndBao/fndXan/FndXan', (page) => page.need('', FndXan).Show(chosen)),
    );
    this.tagTabs();
    for (const [id, tab] of this.tabs.actMap) if (Config.I.Cfg_ActXunBao[id]) tab.addRed(RId.ActBase + id);
  }

  private tagTabs(): void {
    for (const [id, tab] of this.tabs.actMap)
      if (Config.I.Cfg_ActXunBao[id]) tab.showTag(ActM.I().getAcvitityData(id).ShowTagType);
  }
}
