import type { Label, Node } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { ShowItems } from '#s/com/item/itemLists';
import { VACANT } from '#s/m/activy/rankPrizes';
import { ACTRankType } from '../../kinds';
import type { RushRankData } from '../../records';
import { PlaceCard } from './PlaceCard';
import type { PlaceHead } from './PlaceHead';
import { familyLine, thresholdWord } from './wording';

/** One of the places below the first, on the page of a rush. */
export class CBGdIt extends PlaceCard {
  headNd!: PlaceHead;
  nameLb!: Label;
  familyLb!: Label;
  scoreLb!: Label;
  rankLmit!: Label;
  rAward!: Node;

  stData(place: RushRankData | undefined, _actId: number, kind: ACTRankType): void {
    this.node.active = Boolean(place);
    if (!place) return;
    const { rank, name, fv, RankLimit } = place;
    const isPersonal = kind !== ACTRankType.SCOREACT;
    this.dress(rank, `第${rank}名`);
    this.headNd.show(place, isPersonal, true);
    this.nameLb.string = name || VACANT;
    this.familyLb.string = name && isPersonal ? familyLine(place.family) : '';
    this.scoreLb.string = fv > 0 ? `积分 ${ConvertNum(fv)}` : '';
    this.rankLmit.string = !name && RankLimit > 0 ? `${thresholdWord(kind)} ${RankLimit}` : '';
    ShowItems(this.rAward, place.bPrize);
  }
}
