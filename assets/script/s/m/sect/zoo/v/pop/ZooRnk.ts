/*
 * Lists the damage ranking under two tabs, people and sects. Opening draws what the model already
 * holds and asks the server for the ranking; the ranking event and each change of tab draw again
 * from the model. The current tab picks the array and is passed to each row.
 */
import type { Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import type { PastureRankEntry } from '#types/proto';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';
import { RANKED, RankTab } from '../../ids';
import { ZooRkI } from './ZooRkI';

/** Who has hurt the pasture's rare beast most: people, and sects. */
export class ZooRnk extends WinMi {
  static Show(tab: RankTab): void {
    const size = { width: 650, height: 866 };
    UIMgr.I.showWindowFrameMiddle<ZooRnk>({ prefabName: 'p/m/sect/zoo/ZooRnk', size, title: 'BOSS排行' }, tab);
  }

  list!: List;
  toggles: Toggle[] = [];
  curIdx = RankTab.personal;
  data: PastureRankEntry[] = [];

  override onShow([tab]: [tab?: RankTab]): void {
    // Opened without a tab, the window keeps the current one, at first the personal tab.
    if (tab) this.curIdx = tab;
    this.addE(EId.On_Crs_BossRank, this.draw);
    this.toggles[this.curIdx - 1].isChecked = true;
    this.draw();
    SectN.I.CSSectCrsBossRank();
  }

  chooseTab({ node }: Toggle): void {
    // Toggle nodes are named from zero: "0" gives tab 1, the reverse of the minus one in onShow.
    this.curIdx = Number(node.name) + 1;
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    item.need('', ZooRkI).setData(this.data.at(index), this.curIdx, index);
  }

  private draw(): void {
    const { PersonalRank = [], SectRank = [] } = SectM.I.pasture.CrsBossRank ?? {};
    this.data = this.curIdx === RankTab.sect ? SectRank : PersonalRank;
    // The row count is fixed, however short the array is. Past its end, at() gives undefined and
    // the row is drawn as vacant.
    this.list.numItems = RANKED;
  }
}
