import type { Node, Sprite } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { ShowItems } from '#s/com/item/itemLists';
import { RankRow } from '#s/com/v/RankRow';
import { tierOf } from '#s/m/activy/rankPrizes';
import { ShenYM } from '../../ShenYM';
import { ActKHType, SYActM } from '../SYActM';
import { SYActN } from '../SYActN';

/** One place of a wish ranking, with its reward. The own one is claimed here once the ranking is final. */
export class KuaFWI extends RankRow {
  emblem!: Sprite;
  prizes!: Node;
  btnGain!: Node;
  received!: Node;

  private actId = 0;

  /** `rank` counts from 1. */
  setData(actId: number, rank: number): void {
    this.actId = actId;
    const model = SYActM.I;
    const isOfCamps = actId === model.getActIdByType(ActKHType.WishCamp);
    const record = model.getWishData(actId)?.Ranks[rank - 1];
    const { Show, Camp = 0, UserId = 0 } = record ?? {};
    this.show(
      rank,
      record && {
        place: rank,
        name: WorldStrFormat(Show?.WorldName) + record.Name,
        value: ConvertNum(record.RankValue),
        ...(!isOfCamps && { userId: UserId, head: Show?.Head, frame: Show?.HeadFrame }),
      },
    );
    this.head.node.active = !isOfCamps;
    this.emblem.node.active = isOfCamps && Camp > 0;
    if (this.emblem.node.active) setSprite(this.emblem, `i/m/newAct/shenYu/totem_${Camp}`);
    if (this.mine) this.mine.active = rank === model.getMyActRank(actId);
    ShowItems(this.prizes, tierOf(actId, rank)?.BasePrize ?? '');

    const end = model.getActEndTime(actId);
    const isDue = rank === model.getMyActRank(actId) && end > 0 && ShenYM.I.getSYServerTimeMS() >= end;
    this.btnGain.active = isDue && !model.getActRewardState(actId);
    this.received.active = isDue && !this.btnGain.active;
    this.value.node.active = !isDue;
  }

  claim(): void {
    SYActN.I.c_C2JSZGetActRankPrize(this.actId);
  }
}
