import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { SZShow } from '#types/proto';

const LEADER = 1;

/** One of the camp's people. */
export class SYZCIt extends CmpBse {
  node_head!: RHead;
  sp_vip!: Node;
  PlayerName!: Label;
  GuildName!: Label;
  LabelBat!: Label;
  LabelGong!: Label;
  zongzhu!: Node;

  private user_id = 0;

  setData(player: SZShow): void {
    this.user_id = player.UserId;
    this.PlayerName.string = `${player.WorldName}.${player.Nick}`;
    this.node_head.HdOtherS(player.Head, player.HeadFrame);
    const server = WorldStrFormat(player.WorldName, player.LoginMergeAreaId, player.MergeWorldName);
    this.GuildName.string = `仙宗：${server}${player.Xianzong}`;
    this.LabelBat.string = ConvertNum(player.Power);
    this.LabelGong.string = ConvertNum(player.Military);
    this.zongzhu.active = player.Zongzhu === LEADER;
    NodVip.setVipItem(this.sp_vip, player.VIP, player.HideVIP);
  }

  open(): void {
    showPlayer(this.user_id, 'shenyu2');
  }
}
