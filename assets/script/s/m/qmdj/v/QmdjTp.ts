import type { Label, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import { QMDJM } from '../QMDJM';

/** What the current formation does, and how it grows. */
export class QmdjTp extends CmpBse {
  /** On the top layer, so that the tip of its item can lie over it. */
  static Show(): void {
    UIMgr.I.showPrefab('p/m/qmdj/QmdjTp', GmMgr.I.topUI);
  }

  icon!: BgItem;
  fzName!: Label;
  desc1!: RichText;
  desc2!: RichText;
  desc3!: RichText;

  override start(): void {
    const { Name, NeedItem, ZhenFaDsc2, ZhenFaDsc3, ZhenFaDsc4 } = QMDJM.I.getQMDJDBCurr();
    this.fzName.string = Name;
    this.desc1.string = QMDJM.I.replaceStar(ZhenFaDsc2);
    this.desc2.string = ZhenFaDsc3;
    this.desc3.string = ZhenFaDsc4;
    this.icon.fill({ IId: String2Item(NeedItem).id }, { needName: false });
  }
}
