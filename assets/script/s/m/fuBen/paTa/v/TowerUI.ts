import type { Node, Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { DungeonBadge } from '../../ids';
import { ToweM } from '../ToweM';
import { TOWER_TYPES } from '../towers';

/** In the order of the towers. */
const PAGES = [
  'baoShi/BaoShiUI',
  'tianXian/TianXianUI',
  'zhanShen/ZhanShenUI',
  'xianT/XianTongUI',
  'jianHun/JianHunUI',
];
const BADGES = [0, RId.TX_Btn_Ft, 0, RId.XT_Btn_Ft, DungeonBadge.FuBen_SwordPrize];

/** The towers' tab of the dungeon window: one sub-tab for each, whose page loads on its first visit. */
export class TowerUI extends CmpBse {
  tabs: Toggle[] = [];
  holders: Node[] = [];

  private readonly asked = new Set<number>();

  override start(): void {
    for (const [at, badge] of BADGES.entries()) if (badge) RedDot.Add(badge, this.tabs[at].node, { x: 52, y: 18 });
    this.follow();
  }

  /** To the tower that a jump wants. */
  follow(): void {
    const wanted = TOWER_TYPES.indexOf(ToweM.I.wanted);
    this.tabs[wanted].isChecked = true;
    this.showPage(wanted);
  }

  onTab(): void {
    this.showPage(this.tabs.findIndex(({ isChecked }) => isChecked));
  }

  private showPage(shown: number): void {
    if (shown < 0) return;
    ToweM.I.wanted = TOWER_TYPES[shown];
    for (const [at, holder] of this.holders.entries()) holder.active = at === shown;
    if (this.asked.has(shown)) return;
    this.asked.add(shown);
    UIMgr.I.createUi({ prefabName: `p/m/fuBen/paTa/${PAGES[shown]}`, parent: this.holders[shown] });
  }
}
