import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { VACANT } from '#s/m/activy/rankPrizes';
import type { GiftRank } from '../../records';

const MEDALS = 3;

/** A place of a gift ranking in one line. */
export class MCBSdI extends CmpBse {
  medal!: Sprite;
  rankLab!: Label;
  nick!: Label;
  score!: Label;
  prize!: Node;

  init({ rank, uId, name, fv, RankLimit, bPrize }: GiftRank): void {
    this.medal.node.active = rank <= MEDALS;
    if (rank <= MEDALS) setSprite(this.medal, `i/com/g/img_jz_pm${rank}`);
    this.rankLab.string = rank <= MEDALS ? '' : String(rank);
    this.nick.string = uId ? name : VACANT;
    this.score.string = uId ? `积分：${fv}` : `需${RankLimit}积分上榜`;
    ShowItems(this.prize, bPrize);
  }
}
