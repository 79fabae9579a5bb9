import { Label, type Node, RichText, type ScrollView } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '#s/com/attr/Attribute';
import { GetSpecialStr, GetStr } from '#s/com/attr/attrTexts';
import { AttrSheet } from '#s/com/v/AttrSheet';
import { GradeM } from '#s/m/grade/GradeM';

export interface AttrGroup {
  t: string;
  a?: Attribute | null;
  des?: string;
}

/** What a skin adds to the advancement attributes of a line; `add` is in percent. */
export interface SkinBonus {
  func: number;
  add: number;
  skin: string;
  isActive: boolean;
}

type TitleTotals = Record<'hp' | 'atk' | 'def', number>;

export const BONUS_LINE = 36;
const BONUSES_IN_VIEW = 4;

const open = (fill: (popup: MrAddP) => void) =>
  UIMgr.I.showPrefab('p/m/mars/MrAddP', GmMgr.I.topUI, (node) => fill(node.need('', MrAddP)));

function bonusText({ func, add, isActive }: SkinBonus): string {
  const line = GradeM.I.getGradeTypeName(func);
  return isActive
    ? `<color=#6ce1fc>${line}</c><color=#ffffff>进阶属性 ${add}%</c>`
    : `<color=#b1b1b1>${line}进阶属性+${add}%</c>`;
}

/** Breaks a fight value down into the attribute groups that make it up, with the skins' bonuses under them. */
export class MrAddP extends AttrSheet {
  /** Takes the arguments of `upUi`. */
  static Show(...args: Parameters<MrAddP['upUi']>): void {
    open((popup) => popup.upUi(...args));
  }

  /** All that an advancement line gives. */
  static ShowLine(type: number): void {
    MrAddP.Show(GradeM.T(type).gTAttr(), undefined, GradeM.T(type).FuncSkinExAttr());
  }

  static ShowTitles(totals: TitleTotals): void {
    open((popup) => popup.upTitleUi(totals));
  }

  bonusList!: ScrollView;
  skinNd!: Node;

  upUi(groups: readonly AttrGroup[] | null | undefined, title = '为角色加成属性', bonuses: readonly SkinBonus[] = []) {
    if (!groups?.length) {
      this.colse();
      return;
    }
    const sections = groups
      .filter(({ a }) => a?.attrs.length)
      .map(({ t, a, des }) => ({
        title: t,
        text: [GetStr(a, 1, '\n'), GetSpecialStr(a, 1, '\n'), des].filter(Boolean).join('\n'),
      }));
    this.showBonuses(bonuses);
    this.showSections(title, sections);
  }

  upTitleUi({ hp, atk, def }: TitleTotals): void {
    this.showBonuses([]);
    this.showSections('战力详情', [{ title: '称号加成总属性', text: `生命+${hp}\n攻击+${atk}\n防御+${def}` }]);
  }

  private showBonuses(bonuses: readonly SkinBonus[]): void {
    const list = this.bonusList.node;
    list.active = bonuses.length > 0;
    list.height = list.need('view').height = BONUS_LINE * Math.min(bonuses.length, BONUSES_IN_VIEW) + 8;
    showEach(this.skinNd, bonuses, (line, bonus) => {
      line.need('Label1', RichText).string = bonusText(bonus);
      line.need('Label2', Label).string = `(${bonus.skin})`;
    });
    this.bonusList.scrollToTop();
  }
}
