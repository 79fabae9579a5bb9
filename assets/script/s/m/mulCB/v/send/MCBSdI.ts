import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import { showPlace } from '#s/com/medals';
import { VACANT } from '#s/m/activy/rankPrizes';
import type { GiftRank } from '../../records';

/** A place of a gift ranking in one line. */
export class MCBSdI extends CmpBse {
  medal!: Sprite;
  rankLab!: Label;
  nick!: Label;
  score!: Label;
  prize!: Node;

  init({ rank, uId, name, fv, RankLimit, bPrize }: GiftRank): void {
    showPlace(this.medal, this.rankLab, rank, 'i/com/g/img_jz_pm');
    this.nick.string = uId ? name : VACANT;
    this.score.string = uId ? `积分：${fv}` : `需${RankLimit}积分上榜`;
    ShowItems(this.prize, bPrize);
  }
}
