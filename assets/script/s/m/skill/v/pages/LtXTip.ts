import { UIMgr } from '#m/ui/UIMgr';
import { attrNameOf } from '#s/com/attr/Attribute';
import { SkBodM } from '../../body/SkBodM';
import { BonusTip } from './BonusTip';

/** What all body refining gives. */
export class LtXTip extends BonusTip {
  static Show(): void {
    UIMgr.I.showWinFSmall1<LtXTip>({ prefabName: 'p/m/skill/lianti/LtXTip', title: '炼体加成' });
  }

  override onShow(): void {
    const totals = Object.entries(SkBodM.I.allAttr());
    this.list(totals.map(([type, { num }]) => ({ name: attrNameOf(`Attr_${type}`), value: num })));
  }
}
