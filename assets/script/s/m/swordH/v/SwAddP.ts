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
    SwAddP.open(withMaster ? [...own, SwAddP.showTlMst()] : own);
  }

  static showTitleAndAttr(groups: readonly { title: string; attrs: Attribute }[]): void {
    SwAddP.open(groups.map(({ title, attrs }) => ({ title, text: linesOf(attrs) })));
  }

  /** Before the first level the line tells what that would add. */
  private static showTlMst() {
    const level = SwordM.I.getTlStrengthLv();
    const percent = (Config.I.Cfg_SwordSoul_Strength_Data[level || 1]?.AttrPercent ?? 0) / 100;
    return { title: level ? '' : '未激活', text: `图录大师属性+${percent}%` };
  }

  private static open(sections: { title: string; text: string }[]): void {
    UIMgr.I.showPrefab(UI_PH.SwAddP, GmMgr.I.topUI, (node) => node.need('', SwAddP).showSections('属性加成', sections));
  }
}
