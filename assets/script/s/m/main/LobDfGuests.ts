import { type Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Row } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { JZM } from '#s/m/kuaFu/zzjz/JZM';
import { MarryM } from '#s/m/marry/MarryM';
import { QYuanN } from '#s/m/qYuan/QYuanN';
import { RushN } from '#s/m/xinFCB/RushN';
import type { RushEndData } from '#s/m/xinFCB/records';
import { ProtoId, type S2CActLuckFight, type S2CActLuckOpen, type S2CWeddingMsg } from '#types/proto';

const FULL_PARTY = 3;

interface Party {
  playerCount: number;
  /** The function that opens the party's window. */
  functionId: number;
}

/** The buttons that other features have on the default layer: luck encounter, party, wedding red envelope. */
export abstract class LobDfGuests extends CmpBse {
  btnQY!: Node;
  btn_xi!: Node;
  HJTeam!: Node;
  partyCount!: Label;
  /** Holds the notices of revived bosses. */
  bosRveTop!: Node;

  /** The open luck encounters. */
  currData: S2CActLuckOpen | null = null;
  /** The wedding red envelope that waits. */
  tmpData: S2CWeddingMsg | null = null;
  HJTeamDt: Party | null = null;
  ZZJZTeamDt: Party | null = null;
  private eff: Node | null = null;

  showLuckIcon(row: Row<'Cfg_Instance_ActLuck_Data'>): void {
    const { btnQY } = this;
    btnQY.active = true;
    if (!this.eff?.isValid) {
      this.eff = new Node('eff');
      btnQY.insertChild(this.eff, 1);
      AiaCfg.I.showEffect('e/qYuan/ui_8122', this.eff, 'loop');
    }
    setSprite(btnQY.need('iconName', Sprite), `i/m/qYuan/btnArry/${row.NameIcon}`);
  }

  addQY(): void {
    if (this.currData) Views.QYuan.Show(this.currData);
  }

  openParty(): void {
    const party = this.HJTeamDt ?? this.ZZJZTeamDt;
    if (party) Link.I.To(party.functionId);
  }

  openRedBag(): void {
    this.btn_xi.active = false;
    if (this.tmpData) Views.MrRBag.Show(this.tmpData);
  }

  protected welcomeGuests(): void {
    this.addE(EId.On_ActRushEnd, this.cbEnd);
    this.addE(EId.On_Marry_RedBag, this.showXi);
    this.addE(EId.On_Marry_InsInvite, (invitation) => Views.FBInvt.Show(invitation));
    E.I.hear(ProtoId.S2CActLuckOpen_ID, this.onNetQiyuan, this);
    E.I.hear(ProtoId.S2CActLuckFight_ID, this.onQYFight, this);
    this.addEach([EId.On_HJ_UptMyTeam, EId.On_HJ_CreateTeam, EId.On_HJ_ExitTeam, EId.On_HJ_DelTeam], this.HJUptTeam);
    this.addEach([EId.On_S2CCreateTeam, EId.On_S2CTeamInfo, EId.On_S2CLeaveTeamOut], this.ZZJZUptTeam);
    // What the server tells at the login comes before this bar stands.
    if (QYuanN.I.open) this.onNetQiyuan(QYuanN.I.open);
    if (MarryM.I.redBag) this.showXi(MarryM.I.redBag);
    this.HJUptTeam();
    this.ZZJZUptTeam();
    RushN.I.CEndData();
    RushN.I.CEndData2();
    NetMgr.I.sendMessage(ProtoId.C2SJXSCReentry_ID);
  }

  private cbEnd(result: RushEndData): void {
    Views.CBRkOv.Show(result);
  }

  private showXi(redBag: S2CWeddingMsg): void {
    this.tmpData = redBag;
    this.btn_xi.active = true;
  }

  private onNetQiyuan(open: S2CActLuckOpen): void {
    this.currData = open;
    this.showFirstEncounter(open);
  }

  private onQYFight({ Tag }: S2CActLuckFight): void {
    if (Tag !== 0 || !this.currData) return;
    const fought = this.currData.ActId.indexOf(QYuanN.I.chosenId);
    if (fought >= 0) this.currData.ActId.splice(fought, 1);
    this.showFirstEncounter(this.currData);
  }

  private showFirstEncounter({ ActId }: S2CActLuckOpen): void {
    const row = Config.I.Cfg_Instance_ActLuck_Data[ActId[0]];
    if (row) this.showLuckIcon(row);
    else this.btnQY.active = false;
  }

  private HJUptTeam(): void {
    const { MyTeamDt, members, HJFunId } = DrmLndM.I;
    this.HJTeamDt = MyTeamDt && { playerCount: members.length, functionId: HJFunId[MyTeamDt.IllusionType] };
    this.drawParty(this.HJTeamDt ?? this.ZZJZTeamDt);
  }

  private ZZJZUptTeam(): void {
    const { team, funId } = JZM.I;
    this.ZZJZTeamDt = team ? { playerCount: team.Players.length, functionId: funId } : null;
    this.drawParty(this.ZZJZTeamDt ?? this.HJTeamDt);
  }

  private drawParty(party: Party | null): void {
    this.HJTeam.active = party !== null;
    if (!party) return;
    this.partyCount.string = `${party.playerCount}/${FULL_PARTY}`;
    this.partyCount.node.color = party.playerCount === FULL_PARTY ? '#46FF69' : this.color_r;
  }
}
