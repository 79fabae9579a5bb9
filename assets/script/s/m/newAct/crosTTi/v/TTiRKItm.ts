import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showPlace } from '#s/com/medals';
import type { RHead } from '#s/com/RHead';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { TTPlayer } from '#types/proto';
import { lookAt, nameOf } from './ladderPlayers';

const MEDALS = 'i/com/g/img_jz_pm';

/** A place of the ladder's board, or the season prize of a range of places. */
export class TTiRKItm extends CmpBse {
  sp_Rank!: Sprite;
  lbl_Rank!: Label;
  n_Prize!: Node;
  n_User!: Node;
  n_Head!: RHead;
  lbl_Name!: Label;
  n_FV!: Label;

  userId = 0;
  callBack: () => void = () => {};

  setUserData(player: TTPlayer, onCard: () => void): void {
    this.userId = player.UserId;
    this.callBack = onCard;
    this.n_User.active = true;
    this.n_Prize.active = false;
    showPlace(this.sp_Rank, this.lbl_Rank, player.NowRank, MEDALS);
    this.n_Head.HdOtherS(player.Head, player.HeadFrame);
    this.lbl_Name.string = nameOf(player);
    this.n_FV.string = `战力 ${ConvertNum(player.Power)}`;
  }

  setPrizeData({ RankMin, RankMax, PrizeGroup }: Row<'Cfg_TTRankPrize_Data'>): void {
    this.n_User.active = false;
    this.n_Prize.active = true;
    const isRange = RankMin !== RankMax;
    showPlace(
      this.sp_Rank,
      this.lbl_Rank,
      isRange ? 0 : RankMin,
      MEDALS,
      `第${isRange ? `${RankMin}-${RankMax}` : RankMin}名`,
    );
    ViewBlock.ShowItems(this.n_Prize, Config.I.Cfg_TTRewardGroup_Data[PrizeGroup]?.ShowPrize ?? '');
  }

  openCard(): void {
    if (lookAt(this.userId)) this.callBack();
  }
}
