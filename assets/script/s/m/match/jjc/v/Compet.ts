import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { RoleN } from '#s/m/role/RoleN';
import type { S2CJJCSweep, S2COwnerInfo } from '#types/proto';
import { openSmall } from '../../com/v/contestants';
import { JJCM } from '../JJCM';
import { JJCN } from '../JJCN';
import { AreRst } from './AreRst';
import type { RankP1 } from './RankP1';
import { RankP2 } from './RankP2';

/** The arena's tab of the match hub. */
export class Compet extends CmpBse {
  seats: RankP1[] = [];
  rows!: Node;
  rank!: Label;
  power!: Label;
  times!: Label;
  sweepBtn!: Node;

  override start(): void {
    const attrs = (['JJCRank', 'JJC_Times', 'FightValue'] as const).map((name) => RoleM.I.getAttrEId(name));
    this.addEach(attrs, this.drawOwn);
    this.addE(attrs[0], () => JJCN.I.C2SJJCList());
    this.addE(EId.On_S2CJJCList, this.drawOpponents);
    this.addE(EId.On_JJC_Sweep, this.showSweep);
    this.addE(EId.On_BShowOwnerInfo, this.showCard);
    this.drawOwn();
    JJCN.I.C2SJJCList();
  }

  buy(): void {
    JJCN.I.C2SJJCGetBuyInfo();
  }

  sweep(): void {
    JJCN.I.CSweep();
  }

  openRanking(): void {
    openSmall('compet/JJCRk', '竞技排行', MsgBoxBtnType.Close);
  }

  openPrizes(): void {
    openSmall('compet/RkGift', '排名奖励', MsgBoxBtnType.Close);
  }

  /** The card of the first place has a challenge button. */
  openFirst(): void {
    const [first] = JJCM.I.JJCList;
    if (first?.pos !== 1) return;
    const { Robot, UserId } = first.jjcRole;
    if (Robot) return void this.seats[0].look();
    if (UserId === RoleM.I.userID) return void Views.PrsInf.Show(null);
    JJCM.I.NO1ID = UserId;
    RoleN.I.C2SOtherInfo(UserId);
  }

  private showCard(card: S2COwnerInfo): void {
    if (card.UserId === JJCM.I.NO1ID) Views.PrsInf.Show(card);
  }

  private showSweep(sweep: S2CJJCSweep): void {
    const rank = RoleM.I.d.JJCRank;
    AreRst.Show({ ...sweep, IsWin: 1, HistoryRank: rank, NowRank: rank });
  }

  private drawOwn(): void {
    const { JJCRank, JJC_Times, FightValue } = RoleM.I.d;
    this.rank.string = `我的排名 ${JJCRank}`;
    this.power.string = `我的战力 ${ConvertNum(FightValue)}`;
    this.times.string = String(JJC_Times);
    this.times.node.color = JJC_Times > 0 ? this.color_g : this.color_r;
    SetGrey(this.sweepBtn, JJC_Times <= 0);
  }

  private drawOpponents(): void {
    const { JJCList } = JJCM.I;
    for (const [at, seat] of this.seats.entries()) {
      const entry = JJCList[at];
      seat.node.active = entry?.pos === 1;
      if (entry?.pos === 1) seat.upt(entry.role, entry.jjcRole);
    }
    const rest = JJCList.flatMap((entry) => (entry?.pos === 2 ? entry : []));
    showEach(this.rows, rest, (row, { role, jjcRole }, at) => {
      row.name = `rival${at}`;
      row.need('', RankP2).upt(role, jjcRole, at);
    });
  }
}
