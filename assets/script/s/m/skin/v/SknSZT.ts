import type { SkinFace } from '#s/com/v/SknItm';
import { RId } from '#s/m/redDot/RId';
import { hasBonusToActivate } from '../chances';
import { SKINTYPE } from '../kinds';
import { SkinN } from '../SkinN';
import type { SkinSuitInfo } from '../SkinSuitInfo';
import { SuitPage } from './SuitPage';

/** The filter groups, each with the lowest quality that it holds. */
export const SUIT_GROUPS = [
  { name: '经典', from: 0 },
  { name: '传说', from: 6 },
  { name: '典藏', from: 7 },
];

const groupOf = ({ Quality }: SkinSuitInfo) => SUIT_GROUPS.findLastIndex(({ from }) => Quality >= from) + 1;

/** The page of the fashion suits of both lines, with bonuses for two, three and four parts. */
export class SknSZT extends SuitPage {
  protected override firstOf(list: SkinSuitInfo[]) {
    const inOrder = this.strip.tabs.length ? list.toSorted((a, b) => groupOf(a) - groupOf(b)) : list;
    return inOrder.find(hasBonusToActivate) ?? inOrder.at(0);
  }

  protected override faceOf(suit: SkinSuitInfo): SkinFace {
    const badgeId = RId.Skin_SZTZ_Base + suit.id;
    return { ...super.faceOf(suit), field: groupOf(suit), badge: hasBonusToActivate(suit), badgeId };
  }

  protected override draw(suit: SkinSuitInfo): void {
    this.showDressed(suit, ['roleResID', 'weaponResID', 'wingResID', 'horseResID']);
    const bonuses = ([2, 3, 4] as const).map((parts) => ({
      parts,
      attr: suit[`attr${parts}`],
      state: suit[`unlock${parts}`],
      glows: this.curNodeType === SKINTYPE.YYT,
      isMarked: this.curNodeType === SKINTYPE.YYT,
      activate: () => SkinN.I.CActExtSZt(suit.id, parts),
    }));
    this.showBonuses(suit, bonuses);
  }
}
