import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Items } from '#m/uts/itemTexts';
import { ShowItemList } from '#s/com/item/itemLists';
import { SECT_REWARD, SectJob } from '../../ids';
import { SectM } from '../../SectM';

/** What the sect's master enjoys. */
export class SecPrg extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/SecPrg', GmMgr.I.topUI);
  }

  n_Ani!: Node;
  n_prize!: Node;

  override start(): void {
    SectM.I.showTitle(SectJob.master, this.n_Ani);
    const items = String2Items(Config.I.Cfg_SectReward_Data[SECT_REWARD.master]?.Reward).filter(({ id }) =>
      Config.I.GetCfgItem(id),
    );
    ShowItemList(
      this.n_prize,
      items.map(({ id, num }) => ({ IId: id, N: num })),
      { needNum: true, needName: false },
    );
  }
}
