import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Attribute } from '#s/com/attr/Attribute';
import { AttrSheet } from '#s/com/v/AttrSheet';
import { SwordM } from '../SwordM';
import { lineOf, linesOf } from './words';

/** What the souls, the catalogue or a formation add to the role. */
export class SwAddP extends AttrSheet {
  /** `withMaster` ends the list with the catalogue master's bonus. */
  static Show(sets: readonly Attribute[], withMaster = false): void {
    const entries = Attribute.Sum(sets).attrs.sort(
      (a, b) => Number(a.isPer) - Number(b.isPer) || a.attrType - b.attrType,
    );
    const own = entries.length ? [{ title: '', text: entries.map((entry) => lineOf(entry)).join('\n') }] : [];
    SwAddP.open(own, withMaster);
  }

  static showTitleAndAttr(groups: readonly { title: string; attrs: Attribute }[]): void {
    SwAddP.open(groups.map(({ title, attrs }) => ({ title, text: linesOf(attrs) })));
  }

  private static open(sections: { title: string; text: string }[], withMaster = false): void {
    UIMgr.I.showPrefab(UI_PH.SwAddP, GmMgr.I.topUI, (node) => {
      const popup = node.need('', SwAddP);
      if (withMaster) popup.showTlMst();
      popup.showSections('属性加成', sections);
    });
  }

  master!: Node;
  skinAttr!: RichText;

  /** Before the first level the line tells what that would add. */
  showTlMst(): void {
    const level = SwordM.I.getTlStrengthLv();
    const percent = (Config.I.Cfg_SwordSoul_Strength_Data[level || 1]?.AttrPercent ?? 0) / 100;
    this.master.active = true;
    this.skinAttr.string = level
      ? `<color=#6ce1fc>图录大师</c><color=#ffffff>属性+${percent}%</c>`
      : `<color=#b1b1b1>图录大师属性+${percent}%</c>`;
  }
}
