import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { WinMi } from '#m/ui/WinMi';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { BEIJING_OFFSET, DAY } from '#m/uts/timeUnits';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CKingPlayer } from '#types/proto';
import { showContestant } from '../../com/v/contestants';
import { KingM } from '../KingM';
import { KingN } from '../KingN';

/** The Sunday before today, in Beijing. */
function lastSunday(): string {
  const daysBack = new Date((Now() + BEIJING_OFFSET) * 1000).getUTCDay() || 7;
  const [month, day] = dateFormat(Now() - daysBack * DAY, 'm-d')
    .split('-')
    .map(Number);
  return `${month}月${day}日`;
}

/** The king of the week before, whom the role may worship. */
export class WZTop extends WinMi {
  figure!: Node;
  vacant!: Node;
  nick!: Label;
  wins!: Label;
  date!: Label;
  worshipPrizes!: Node;
  kingPrizes!: Node;
  btnWorship!: Node;

  /** When the window opened. */
  private hasWorshipped = false;

  override start(): void {
    const { KingRespectPrize, KingPrize } = Config.I.Cfg_Config_King_Data;
    this.addE(EId.On_S2CKingPlayer, this.drawKing);
    this.addE(EId.On_King_Respect, () => SetGrey(this.btnWorship, true));
    KingN.I.C2SKingPlayer();
    this.date.string = `${lastSunday()}结算`;
    ViewBlock.ShowItems(this.worshipPrizes, RewardM.I.gReward(Number(KingRespectPrize)));
    ViewBlock.ShowItems(this.kingPrizes, RewardM.I.gReward(Number(KingPrize)));
    this.hasWorshipped = KingM.I.KingInfo?.Respect === 1;
    SetGrey(this.btnWorship, this.hasWorshipped);
  }

  worship(): void {
    if (this.hasWorshipped) MsgToast.Show('已膜拜');
    else KingN.I.C2SKingRespect();
  }

  private drawKing(king: S2CKingPlayer): void {
    this.vacant.active = !king.Id;
    this.wins.node.active = this.btnWorship.active = this.figure.active = Boolean(king.Id);
    this.nick.string = '虚位以待';
    if (!king.Id) return;
    const record = RoleM.I.GetUser(king).d;
    this.nick.string = WorldStrFormat(king.World) + record.Nick;
    this.wins.string = `${king.Win}场`;
    showContestant(this.figure, record);
    SetGrey(this.btnWorship, RoleM.I.d.KingRespect > 0);
  }
}
