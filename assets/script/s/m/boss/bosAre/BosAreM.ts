import { escapeRichText } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { levelToLongLevel } from '#m/uts/packedNumbers';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { BagM } from '#s/m/bag/BagM';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { LobDf } from '#s/m/main/LobDf';
import { GhostM } from '#s/m/role/ghost/GhostM';
import type { S2CInviteTeamInfo, ZVBoss } from '#types/proto';
import { BossFn } from '../ids';
import { offerPill } from '../pills';
import { standStill } from '../roleInScene';
import { BosAreN } from './BosAreN';
import { firstUnmet, Need } from './unlock';

export type AreaType = Row<'Cfg_ZVTJ_Type'>;
export type AreaLayer = Row<'Cfg_ZVTJ_Layer'>;

export interface AreaBoss {
  cfg: Row<'Cfg_ZVTJ_Boss'>;
  info: ZVBoss | undefined;
}

const PROMPT_SECONDS = 6;
const IN_FIGHT = '战斗中,请稍后';

const stands = ({ info }: AreaBoss) => info !== undefined && (info.State === 1 || info.Revive <= Now());

function told<Verdict extends { tip: string }>(verdict: Verdict, show: boolean): Verdict {
  if (show && verdict.tip) MsgToast.Show(verdict.tip);
  return verdict;
}

/** The boss area: types of layers whose bosses cost power, fought alone or in a team. */
export class BosAreM extends ModBse {
  static get I(): BosAreM {
    return single(BosAreM);
  }

  readonly funId = BossFn.area;
  /** Where the role is; 0 outside. */
  fgtType = 0;
  fgtInsId = 0;
  /** The layer that the role has just left: the page opens on it once. */
  leftInsId = 0;
  /** The layer that the tab is to enter, and the team that the bar is to join there. */
  sceneType = 0;
  sceneInsId = 0;
  inviteTmId = 0;
  autoAddPower = false;
  NoTipUseYLD = false;
  showNoPowerTip = false;
  /** True only while the out-of-power prompt is open and unanswered: closing it then leaves the area. */
  DLMsgOut = false;

  private readonly states = new Map<number, readonly ZVBoss[]>();

  /** By companion id, for those that are active. */
  get ZVLevel(): Map<number, number> {
    const active = GhostM.I.zvNetData.ZorvanList.filter(({ Zorvan }) => Zorvan.Unlock);
    return new Map(active.map(({ Zorvan }) => [Zorvan.ObjId, Zorvan.Level]));
  }

  get warehouse(): Row<'Cfg_WareHouse_Data'> | undefined {
    return Config.I.Cfg_WareHouse_Data[this.funId];
  }

  getTypeCfg(): readonly AreaType[] {
    return rowsOf(Config.I.Cfg_ZVTJ_Type);
  }

  getTypeCfgByType(type: number): AreaType | undefined {
    return Config.I.Cfg_ZVTJ_Type[type];
  }

  getInsCfg(type: number): AreaLayer[] {
    return rowsOf(Config.I.Cfg_ZVTJ_Layer).filter(({ Type }) => Type === type);
  }

  getInsCfgById(type: number, layerId: number): AreaLayer | undefined {
    return this.getInsCfg(type).find(({ Id }) => Id === layerId);
  }

  getDropIdByInsId(layerId: number): number {
    return Config.I.Cfg_ZVTJ_Layer[layerId]?.DropId ?? 0;
  }

  setBoss(layerId: number, states: readonly ZVBoss[]): void {
    this.states.set(layerId, states);
  }

  getBoss(layerId: number): AreaBoss[] {
    return rowsOf(Config.I.Cfg_ZVTJ_Boss)
      .filter(({ InsId }) => InsId === layerId)
      .map((cfg) => ({ cfg, info: this.states.get(layerId)?.find(({ Id }) => Id === cfg.Id) }));
  }

  /** Of several with one template the first that stands. */
  getBossByMstId(layerId: number, monsterId: number): AreaBoss | undefined {
    const same = this.getBoss(layerId).filter(({ cfg }) => cfg.BossId === monsterId);
    return same.find(stands) ?? same[0];
  }

  getBossInfo(layerId: number, monsterId: number): ZVBoss | undefined {
    return this.getBossByMstId(layerId, monsterId)?.info;
  }

  isTmPartner(userId: number): boolean {
    return userId > 0 && CTeamM.I.inMyTm(this.funId, userId).exist;
  }

  limit(record: AreaType | AreaLayer | undefined, show = false): { limit: boolean; tip: string } {
    if (!record) return { limit: true, tip: '' };
    const { Level, CurrStage } = RoleM.I.d;
    const reached = { [Need.level]: Level, [Need.stage]: CurrStage, [Need.companion]: this.ZVLevel.get(record.ZVId) };
    const unmet = firstUnmet(record.Unlock, reached);
    if (!unmet) return { limit: false, tip: '' };
    const [rebirth, tier, level] = levelToLongLevel(unmet.value);
    const companion = Config.I.Cfg_Zorvan_Data[record.ZVId]?.Name;
    const tips = {
      [Need.level]: `需要到${rebirth}转${tier}重${level}级`,
      [Need.stage]: `需要到${unmet.value}关`,
      [Need.companion]: companion ? `${companion}等级需要到${unmet.value}级` : '',
    };
    return told({ limit: true, tip: tips[unmet.kind] }, show);
  }

  typeLimit(type: number, show = false): { limit: boolean; tip: string } {
    return this.limit(this.getTypeCfgByType(type), show);
  }

  insLimit(type: number, layerId: number, show = false): { limit: boolean; tip: string } {
    return this.limit(this.getInsCfgById(type, layerId), show);
  }

  /** With the automatic refill, the server takes a pill when the fight begins. */
  checkPower(): { enough: boolean; tip: string } {
    const enough = RoleM.I.d.ZVPower >= Config.I.Cfg_ZVConfig.FightCostPower || (this.autoAddPower && this.hasPills());
    return { enough, tip: enough ? '' : '元力不足' };
  }

  fgtCheck(layerId: number, show = false): { fgt: boolean; tip: string } {
    if (RoleM.I.isFighting) return told({ fgt: false, tip: IN_FIGHT }, show);
    const { enough, tip } = this.checkPower();
    return told(this.getBoss(layerId).some(stands) ? { fgt: enough, tip } : { fgt: false, tip: 'Boss复活中' }, show);
  }

  joinTmCheck(type: number, layerId: number, show = false): { join: boolean; tip: string } {
    const lock = [this.typeLimit(type), this.insLimit(type, layerId)].find(({ limit }) => limit);
    if (!OpenLmtM.isOpen(this.funId)) return told({ join: false, tip: 'Zorvan天界尚未开启' }, show);
    if (lock) return told({ join: false, tip: lock.tip }, show);
    if (RoleM.I.isFighting) return told({ join: false, tip: IN_FIGHT }, show);
    const { enough, tip } = this.checkPower();
    return told({ join: enough, tip }, show);
  }

  addPwr(): void {
    const { ZVPowerMax, BuyPowerCostItemId, BuyPowerCostNum, PowerPillInc } = Config.I.Cfg_ZVConfig;
    if (RoleM.I.d.ZVPower >= ZVPowerMax) {
      MsgToast.Show('元力值已满');
      return;
    }
    offerPill({
      itemId: BuyPowerCostItemId,
      itemNum: BuyPowerCostNum,
      tip: `使用后将增加${PowerPillInc}元力，是否使用元力丹?`,
      tipStr: '元力值',
      unasked: this.NoTipUseYLD,
      noTipCall: (ticked) => (this.NoTipUseYLD = ticked),
      useCall: () => BosAreN.I.c_buyPower(),
    });
  }

  setAutoAddPower(on: boolean): void {
    this.autoAddPower = on;
    BosAreN.I.c_autoPower(on);
  }

  noPowerTip(): void {
    this.showNoPowerTip = false;
    if (this.DLMsgOut) return;
    const hasPills = this.hasPills();
    const answer = (then: () => void) => () => {
      this.DLMsgOut = false;
      then();
    };
    const leave = answer(() => this.outFB());
    this.DLMsgOut = true;
    Views.DLMsg.Show(hasPills ? '元力不足,是否使用元力丹增加元力？' : '元力不足,确定要退出场景？', PROMPT_SECONDS, {
      btnType: hasPills ? MsgBoxBtnType.Cancel_Confirm : MsgBoxBtnType.Confirm,
      cancel: leave,
      confirm: hasPills ? answer(() => this.addPwr()) : leave,
      closed: () => this.DLMsgOut && leave(),
    });
  }

  teamInviteMsg(invitation: S2CInviteTeamInfo): void {
    const { Tag, FuncId, Key1, Key2, Player, TeamId } = invitation;
    if (Tag || FuncId !== this.funId || !Player) return;
    const type = this.getTypeCfgByType(Key1);
    const layer = this.getInsCfgById(Key1, Key2);
    if (!type || !layer) return;
    const inviter = escapeRichText(WorldStrFormat(Player.World) + Player.Nick);
    const text = `${inviter}邀请你挑战Zorvan天界[${type.Name}-${layer.Name}]，是否接受？`;
    CTeamM.I.inviteMsg(text, invitation, () => this.goToTeam(Key1, Key2, TeamId, true));
  }

  joinTm(type: number, layerId: number, _key: number, teamId: number): void {
    this.goToTeam(type, layerId, teamId, false);
  }

  dropTarget(): void {
    this.sceneType = this.sceneInsId = this.inviteTmId = 0;
  }

  /** `reopens`: the boss window comes back afterwards. */
  outFB(reopens = true): void {
    if (this.fgtInsId) BosAreN.I.c_LeaveFB(reopens);
  }

  private hasPills(): boolean {
    return BagM.I.getNumByIId(Config.I.Cfg_ZVConfig.BuyPowerCostItemId) > 0;
  }

  private goToTeam(type: number, layerId: number, teamId: number, usesOpenTab: boolean): void {
    if (!this.joinTmCheck(type, layerId, true).join) return;
    if (this.fgtType === type && this.fgtInsId === layerId) {
      CTeamN.I.c_JoinTm(teamId);
      return;
    }
    this.sceneType = type;
    this.sceneInsId = layerId;
    this.inviteTmId = teamId;
    if (this.fgtInsId) {
      Views.BosABt.I?.clkExit(true);
      return;
    }
    LobDf.I?.sAutoFight(0);
    standStill();
    if (usesOpenTab && Views.BosAre.I?.node.activeInHierarchy) E.I.onE(EId.On_ZVJoinSceneJoinTeam);
    else Link.I.To(this.funId);
  }
}
