import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { ShowItems } from '#s/com/item/itemLists';
import { showBoss } from '#s/m/fuBen/v/showBoss';
import { RnkCptM } from '../RnkCptM';

/** Who a boss of the rank challenge is, how to fight it, and what it may bring. */
export class RkBSTp extends CmpBse {
  static Show(jjId: number): void {
    const callFunc = (node: Node) => node.need('', RkBSTp).init(jjId);
    createUi({ prefabName: 'p/m/boss/rnkCpt/RkBSTp', parent: GmMgr.I.topUI, callFunc });
  }

  bossName!: Label;
  avatar!: Node;
  intro!: RichText;
  handbook!: RichText;
  awards!: Node;

  init(jjId: number): void {
    const monster = RnkCptM.I.getMonsterConfigByJJId(jjId);
    const row = Config.I.Cfg_BangDanJJ_Boss[jjId];
    if (!monster || !row) return;
    this.bossName.string = monster.Name;
    showBoss(this.avatar, monster.AnimId);
    this.intro.string = row.Intro;
    this.handbook.string = row.Handbook;
    ShowItems(this.awards, row.Awards);
  }
}
