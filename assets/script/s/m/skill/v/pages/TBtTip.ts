import { UIMgr } from '#m/ui/UIMgr';
import { Attribute } from '#s/com/attr/Attribute';
import { TaletM } from '../../talent/TaletM';
import { BonusTip } from './BonusTip';

/** What the talent level gives. */
export class TBtTip extends BonusTip {
  static Show(): void {
    UIMgr.I.showWinFSmall1<TBtTip>({ prefabName: 'p/m/skill/talent/TBtTip', title: '天赋加成' });
  }

  override onShow(): void {
    const { attrs } = TaletM.I.attrVal(TaletM.I.currLv);
    this.list(attrs.length ? attrs : Attribute.Zero().attrs);
  }
}
