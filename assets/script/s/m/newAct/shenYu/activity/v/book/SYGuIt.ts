import type { Node, RichText, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ShenYM } from '../../../ShenYM';
import { ShenYN } from '../../../ShenYN';
import { ZNPage } from '../../../stages';

/** A cell of the guide book: a picture with its words or, at the end of a chapter, its reward. */
export class SYGuIt extends CmpBse {
  twnode!: Node;
  nod_icon!: Sprite;
  lab_iconDes!: RichText;
  rwnode!: Node;
  prizeNode!: Node;
  getBtn!: Node;
  getSpri!: Node;
  img_redp!: Node;

  zntype = ZNPage.WY;

  /** The reward has no entry, and stands behind the last one. */
  setDt(entry: Row<'Cfg_SY_GuideBook_Data'> | undefined, index: number, page: ZNPage): void {
    this.zntype = page;
    const { guideBook } = ShenYM.I;
    this.rwnode.active = index === guideBook.gZNMax(page);
    this.twnode.active = !this.rwnode.active;
    if (this.rwnode.active) {
      const isClaimed = guideBook.gZNPrizState(page);
      ShowItems(this.prizeNode, guideBook.gZNPriz(page).Item);
      this.getBtn.active = !isClaimed;
      this.getSpri.active = isClaimed;
      SetGrey(this.getBtn, !guideBook.isReached(page));
      this.img_redp.active = guideBook.gEveryPageRedP(page);
    } else if (entry) {
      this.lab_iconDes.string = entry.Desc;
      setSprite(this.nod_icon, entry.Img);
    }
  }

  claim(): void {
    ShenYN.I.c_C2SShenYuHelpGetReward(this.zntype);
  }
}
