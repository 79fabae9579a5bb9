import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { MEDALS, showPlace } from '#s/com/medals';
import { RewardM } from '#s/com/model/RewardM';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { RwdPev } from '#s/com/v/RwdPev';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { type BangDanJJRank, Msg } from '#types/proto';
import { RnkCptM } from '../RnkCptM';
import { RkBtDt } from './RkBtDt';

/** A ranked player of the rank challenge. */
export class RkCRIt extends CmpBse {
  crown!: Sprite;
  place!: Label;
  head!: RHead;
  vip!: Node;
  nick!: Label;
  damage!: Label;
  btnReward!: Node;
  btnDetail!: Node;

  private jjId = 0;
  private rankType = 0;
  private row = new Msg.BangDanJJRank();

  init(jjId: number, rankType: number, row: BangDanJJRank): void {
    const { Rank } = row;
    this.jjId = jjId;
    this.rankType = rankType;
    this.row = row;
    this.node.name = `rank${Rank}`;
    showPlace(this.crown, this.place, Rank, 'i/com/g/img_jz_pm');
    NodVip.setVipItem(this.vip, row.Vip, row.HideVIP);
    this.head.HdOtherS(row.Head, row.HeadFrame);
    this.nick.string = WorldStrFormat(row.World) + row.Nick;
    this.damage.string = ConvertNum(row.Damage);
    this.btnReward.active = Boolean(RnkCptM.I.getRankAwardId(jjId, Rank));
    this.btnDetail.active = Rank <= (Config.I.Cfg_BangDanJJ.ReportShowLimit || MEDALS);
  }

  showCard(): void {
    showPlayer(this.row.Id);
  }

  showReward(): void {
    RwdPev.Show(-1, RewardM.I.gReward(RnkCptM.I.getRankAwardId(this.jjId, this.row.Rank)));
  }

  showDetail(): void {
    RkBtDt.Show(this.jjId, this.rankType, this.row);
  }
}
