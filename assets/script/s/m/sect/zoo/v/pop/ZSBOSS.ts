/*
 * Shows the explanation and rewards of one of two events in a shared popup. The kind given to Show
 * reaches upUi through the creation callback and decides title, help text, visible block and
 * reward lists. Two further methods swap the popup for the damage ranking, by person or by sect.
 */
import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ViewBlock } from '#s/uts/ViewBlock';
import { PARK_RULES, RankTab } from '../../ids';
import { ZooRnk } from './ZooRnk';

export enum EventRules {
  seizing = 1,
  rareBeast,
}

/**
 * A name missing from the table gives an empty string, so ShowItems always receives text.
 */
const setting = (name: string) => String(Config.I.Cfg_Config_Sect_Data[name] ?? '');

/** The rules and the rewards of the pasture's two events. */
export class ZSBOSS extends CmpBse {
  static Show(kind: EventRules, parent: Node): void {
    const callFunc = (node: Node) => node.need('', ZSBOSS).upUi(kind);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/zoo/ZSBOSS', parent, callFunc });
  }

  title!: Label;
  help!: Label;
  seizing!: Node;
  kept!: Node;
  rareBeast!: Node;
  fought!: Node;
  slain!: Node;

  upUi(kind: EventRules): void {
    const isSeizing = kind === EventRules.seizing;
    this.title.string = `${isSeizing ? '天降珍宠' : '珍兽BOSS'}玩法说明`;
    this.help.string = Config.I.getMsgC(isSeizing ? PARK_RULES.seizing : PARK_RULES.rareBeast);
    // Exactly one of the two blocks is visible, and only the reward lists of that block are filled
    // below.
    this.seizing.active = isSeizing;
    this.rareBeast.active = !isSeizing;
    if (isSeizing) {
      ViewBlock.ShowItems(this.kept, setting('CrossTJBossGetReward'));
    } else {
      ViewBlock.ShowItems(this.fought, setting('CrossBossFightReward'));
      ViewBlock.ShowItems(this.slain, setting('CrossBossKillDropReward'));
    }
  }

  showPersonal(): void {
    this.showRanking(RankTab.personal);
  }

  showSects(): void {
    this.showRanking(RankTab.sect);
  }

  private showRanking(tab: RankTab): void {
    ZooRnk.Show(tab);
    this.colse();
  }
}
