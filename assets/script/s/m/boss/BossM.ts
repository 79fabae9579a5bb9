import { BosCfg, BossSceneType } from '#m/cfg/BosCfg';
import { Config, type Row } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { type Keyed, rowsOf } from '#m/cfg/table';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { str2Array } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ActComM } from '#s/com/actCom/ActComM';
import { BagM } from '#s/m/bag/BagM';
import type * as proto from '#types/proto';
import { Msg } from '#types/proto';
import { BossN } from './BossN';
import { CureM } from './CureM';
import {
  BOSS_PAGES,
  BossFn,
  CardKind,
  Challenge,
  GoalState,
  HOME_MARK,
  MULTI_MARK,
  MultiState,
  SoloKind,
  WORLD_BOSS_ACT,
} from './ids';
import { openHomes } from './openHomes';
import { ReminderCard } from './ReminderCard';
import { instanceType } from './roleInScene';
import { soloLock } from './soloLock';

type Settings = Keyed<number>;
type Bounty = Config['Cfg_Boss_XuanShangCfg'];

function parseSettings(text: string): Settings {
  try {
    const parsed: unknown = JSON.parse(text);
    return parsed && typeof parsed === 'object' && !Array.isArray(parsed) ? (parsed as Settings) : {};
  } catch {
    return {};
  }
}

const markedIds = (settings: Settings, mark: string) =>
  Object.keys(settings).flatMap((key) => (key.startsWith(mark) && settings[key] ? Number(key.slice(mark.length)) : []));

/** Pairs "level:value" by rising level: the value of the last level that is reached. */
const valueAt = (pairs: string, level: number) => str2Array(pairs).findLast(({ a }) => a <= level)?.b ?? 0;

const ONE_FIGHT_KEY = 'mulBos_oneFight';

/** The state of personal, VIP and multi-person bosses, of the world boss, the boss home and the bounty. */
export class BossM extends ModBse {
  static get I(): BossM {
    return single(BossM);
  }

  bossPI: Keyed<proto.SoloBoss> = {};
  vipBI: Keyed<proto.SoloBoss> = {};

  bInfo: Keyed<proto.MultiBossInfo> = {};
  sltDt: Row<'Cfg_Boss_Multi_Data'> | null = null;
  /** The multi-person boss that the player contests, and the one whose scene he stands in. */
  joinSid = 0;
  enterSid = 0;
  /** The one whose card is up, and the one that is preferred for it. */
  _M_S_id = 0;
  CId = 0;
  MyDamage: Keyed<proto.S2CMultiBossGetMyDamage> = {};
  rankDL: Keyed<proto.S2CMultiBossGetDamageLog> = {};
  pInBos = new Msg.S2CMultiBossPlayerInBoss();
  buyInfo = new Msg.S2CMultiBossGetBuyInfo();
  MulB_Set_Cfg: Settings = {};

  wbLevel = new Msg.S2CWorldBossLevel();
  /** The world boss, while it is on the map. */
  wbInfo: proto.S2CMonsterEnterMap | null = null;
  wbOwner = new Msg.BossOwnerData();
  wbRank: readonly proto.BossDamage[] = [];
  wbShield = new Msg.S2CWorldBossBreakShieldInfo();
  WldRGP: Keyed<GoalState> = {};
  WldFTimes = 0;
  /** When the world boss arrives, and when its scene closes. */
  BRTime = 0;
  BEndTime = 0;
  isAutoDice = false;

  HBInfo: Keyed<Keyed<proto.HomeBossInfo>> = {};
  HbTipBosId = 0;
  hSltHid = 0;
  /** The floor that the role is on and the boss that it goes for, whatever the page has chosen meanwhile. */
  hJoinHid = 0;
  hJoinBid = 0;
  hSltCfg: Row<'Cfg_Boss_Home_Boss_Data'> | undefined;
  hSltInfo: proto.HomeBossInfo | undefined;
  /** The floor and the boss that the page of the boss home is to show once. */
  HRsHid = 0;
  HRsBid = 0;
  HBLData = new Msg.S2CHomeBossDamageRank();
  HBCurAward: proto.ItemData[] = [];
  HBTempBag: readonly proto.ItemData[] = [];
  /** The player wants no question before a pill is bought: at the last kill, and on the plus button. */
  aBuyPow = false;
  isFgtTQuk = false;
  BosH_Set_Cfg: Settings = {};
  /** The player has changed a setting: what the server sends back may be older than his last change. */
  private hasOwnSettings = false;

  /** When the role will be put out of the scene for want of stamina. */
  kickOut: proto.S2CBossKickOut | null = null;
  isAutoCue = false;
  autoRev = false;
  fgtBosIng = false;
  xs_bossInfo: proto.S2CXuanShangBossInfo | null = null;
  xs_MonsterInfo: proto.S2CXuanShangMonsterData | null = null;

  override init(): void {
    this.uRAttr(RoleM.I.d);
    this.addE(EId.On_RoleAttr_Change, this.uRAttr);
    this.addE(EId.On_MAP_DATA_COMPLETE, () => DragonBall.I.AddOne(DragonBallId.BossHomeMapLoaded, true));
  }

  get TreatData(): proto.S2CTreatData | null {
    return CureM.I.getData();
  }

  // Settings

  /** The boss that the automatic challenge has entered, for a single fight. Stored, for it outlasts a lost line. */
  get mul_autoFgtTipBossId(): number {
    return this.getMBC(ONE_FIGHT_KEY);
  }

  set mul_autoFgtTipBossId(id: number) {
    if (id !== this.mul_autoFgtTipBossId) this.uptMBC(ONE_FIGHT_KEY, id);
  }

  getMBC(key: string | number): number {
    return this.MulB_Set_Cfg[key] ?? 0;
  }

  uptMBC(key: string | number, value: number): void {
    this.MulB_Set_Cfg[key] = value;
    this.hasOwnSettings = true;
    BossN.I.saveSettings(false, this.MulB_Set_Cfg);
  }

  uptHBC(key: string, value: number): void {
    this.BosH_Set_Cfg[key] = value;
    this.hasOwnSettings = true;
    BossN.I.saveSettings(true, this.BosH_Set_Cfg);
  }

  gBHCfg(key: string): number {
    return this.BosH_Set_Cfg[key] ?? 0;
  }

  getAllMBC(): number[] {
    return markedIds(this.MulB_Set_Cfg, MULTI_MARK);
  }

  getAllHBC(): number[] {
    return markedIds(this.BosH_Set_Cfg, HOME_MARK);
  }

  // Personal and VIP bosses

  gtCB(kind: SoloKind, id: number) {
    return (kind === SoloKind.vip ? Config.I.Cfg_Boss_Vip_Data : Config.I.Cfg_Boss_Personal_Data)[id];
  }

  soloInfo(kind: SoloKind): Keyed<proto.SoloBoss> {
    return kind === SoloKind.vip ? this.vipBI : this.bossPI;
  }

  /** Why the boss is locked; empty when it is not. */
  lockOf(kind: SoloKind, id: number): string {
    const row = this.gtCB(kind, id);
    return row ? soloLock(row, kind, RoleM.I.d, Now()) : '';
  }

  /** First those with challenges left, then the locked, then the spent. */
  gtPSA(kind: SoloKind): { id: number; L: number }[] {
    const group = ({ Id, L }: proto.SoloBoss) => (this.lockOf(kind, Id) ? 1 : L > 0 ? 0 : 2);
    return rowsOf(this.soloInfo(kind))
      .sort((a, b) => group(a) - group(b))
      .map(({ Id, L }) => ({ id: Id, L }));
  }

  getCBF(kind: SoloKind, readyOnly = false): Challenge {
    const left = rowsOf(this.soloInfo(kind)).filter(({ Id, L }) => L > 0 && !this.lockOf(kind, Id));
    const ready = left.filter(({ NT }) => NT <= Now());
    if (readyOnly) return ready.some(({ K }) => K) ? Challenge.ready : Challenge.noneReady;
    if (!left.length) return Challenge.usedUp;
    return ready.length ? Challenge.ready : Challenge.waiting;
  }

  // Multi-person bosses

  /** By rising id. */
  get mBosArr(): proto.MultiBossInfo[] {
    return rowsOf(this.bInfo);
  }

  getIBI(id: number): proto.MultiBossInfo | null {
    return this.bInfo[id] ?? null;
  }

  getMBD(id: number): proto.S2CMultiBossGetMyDamage | undefined {
    return this.MyDamage[id];
  }

  delMDam(id: number): void {
    delete this.MyDamage[id];
  }

  gBuyI(): proto.S2CMultiBossGetBuyInfo {
    return this.buyInfo;
  }

  /** The rebirths that the role has beyond the boss's demand; below 0 it is locked. */
  surplusFor(id: number): number {
    return RoleM.I.getReborn() - (Config.I.Cfg_Boss_Multi_Data[id]?.NeedLevel ?? Infinity);
  }

  /** Of the free and unlocked ones the nearest to the role's rebirth, and of equals the last. */
  fittestOf(bosses: readonly proto.MultiBossInfo[]): proto.MultiBossInfo | undefined {
    const free = bosses.filter(({ Id, State }) => State === MultiState.free && this.surplusFor(Id) >= 0);
    const least = Math.min(...free.map(({ Id }) => this.surplusFor(Id)));
    return free.find(({ Id }) => Id === this.CId) ?? free.findLast(({ Id }) => this.surplusFor(Id) === least);
  }

  setBI(list: readonly proto.MultiBossInfo[] = []): void {
    for (const boss of list) {
      const { Id, State } = boss;
      this.bInfo[Id] = boss;
      if (State === MultiState.contested) {
        if (this.enterSid === Id && instanceType() === MapType.DRBOSS) this.joinSid = Id;
        continue;
      }
      if (this.joinSid === Id) this.joinSid = 0;
      this.delMDam(Id);
      if (State === MultiState.gone && this._M_S_id === Id && ReminderCard.I.drop(CardKind.multi)) this._M_S_id = 0;
    }
    this.remind(list);
  }

  private remind(list: readonly proto.MultiBossInfo[]): void {
    const boss = this.fittestOf(list.filter(({ Id }) => this.getMBC(MULTI_MARK + Id)));
    const { MultiBoss_Times, FightSign } = RoleM.I.d;
    const isIdle = instanceType() === MapType.Default && !FightSign;
    if (!boss || !isIdle || MultiBoss_Times <= 0 || !mayRemind(BossFn.multi)) return;
    const monsterId = Config.I.Cfg_Boss_Multi_Data[boss.Id]?.BossId ?? 0;
    const go = () => Views.BossP.Show(...BOSS_PAGES[BossFn.multi]);
    ReminderCard.I.show(monsterId, go, () => (this._M_S_id = 0), CardKind.multi);
    this._M_S_id = boss.Id;
  }

  hasMultiToFight(): boolean {
    const marked = this.getAllMBC();
    const followed = this.mBosArr.filter(({ Id }) => !marked.length || marked.includes(Id));
    return !this.joinSid && RoleM.I.d.MultiBoss_Times > 0 && Boolean(this.fittestOf(followed));
  }

  // The world boss

  /** Its scene can be entered. */
  get isWorldOpen(): boolean {
    return Boolean(ActComM.I.getRunningAct(WORLD_BOSS_ACT)) && !this.isWorldOver;
  }

  /** From the boss's end until the next round begins, or another boss is due in this one. */
  get isWorldOver(): boolean {
    const { timeS = 0, timeE = 0 } = ActComM.I.ATime[WORLD_BOSS_ACT] ?? {};
    const latest = this.BRTime < timeE ? Math.max(timeS, this.BRTime) : timeS;
    return this.BEndTime > 0 && (this.BEndTime >= latest || timeS > Now());
  }

  /** What can be claimed first, what is claimed last. */
  getSortWBRwd(): Row<'Cfg_Act_WorldBoss_RGPrize_Data'>[] {
    const order = [GoalState.reached, GoalState.open, GoalState.claimed];
    const place = (id: number) => order.indexOf(this.WldRGP[id] ?? GoalState.open);
    return rowsOf(Config.I.Cfg_Act_WorldBoss_RGPrize_Data).sort((a, b) => place(a.Id) - place(b.Id));
  }

  /** The first goal that is not claimed, or else the last. */
  getWRGPMix(): number {
    const goals = rowsOf(Config.I.Cfg_Act_WorldBoss_RGPrize_Data);
    return (goals.find(({ Id }) => this.WldRGP[Id] !== GoalState.claimed) ?? goals.at(-1))?.Id ?? 0;
  }

  /** True when every goal is claimed. */
  checkRed(): boolean {
    return this.WldRGP[this.getWRGPMix()] === GoalState.claimed;
  }

  // The boss home

  gBInfoF(homeId: number): Keyed<proto.HomeBossInfo> | undefined {
    return this.HBInfo[homeId];
  }

  /** The preferred boss if it lives, else the first that does. */
  gCanFB(homeId: number, preferred = 0): proto.HomeBossInfo | undefined {
    const living = rowsOf(this.HBInfo[homeId]).filter(({ State }) => State);
    return living.find(({ BossId }) => BossId === preferred) ?? living[0];
  }

  /** Without a boss: the one that is chosen on this floor, else the first that lives. */
  gBInfo(homeId: number, bossId = this.entryBossOf(homeId)): proto.HomeBossInfo | undefined {
    return this.HBInfo[homeId]?.[bossId];
  }

  gHBCfg(homeId: number, bossId = this.entryBossOf(homeId)) {
    return Config.I.Cfg_Boss_Home_Boss_Data[homeId]?.[bossId];
  }

  selectHomeBoss(homeId: number, bossId = this.entryBossOf(homeId)): void {
    this.hSltHid = homeId;
    this.hSltCfg = this.gHBCfg(homeId, bossId);
    this.hSltInfo = this.gBInfo(homeId, bossId);
  }

  /** True when the floor has nothing to fight. */
  getAllHBS(homeId: number): boolean {
    return !this.gCanFB(homeId);
  }

  /** The cap of stamina; 0 for none. */
  vBPLmt(vipLevel: number): number {
    return valueAt(Config.I.Cfg_Boss_Home_Cfg_Data.VipLimitBP, vipLevel);
  }

  get hasStamina(): boolean {
    return RoleM.I.d.BossHome_BodyPower >= Config.I.Cfg_Boss_Home_Cfg_Data.KillDeductBP;
  }

  /** Whether a watched floor has a boss that the role can fight. */
  BosHomRed(): boolean {
    const marked = this.getAllHBC();
    const watched = openHomes().filter(({ HomeId }) => !marked.length || marked.includes(HomeId));
    return this.hasStamina && watched.some(({ HomeId }) => this.gCanFB(HomeId));
  }

  sHBInfo(list: readonly proto.HomeBossInfo[]): void {
    for (const boss of list) {
      const { HomeId, BossId, State } = boss;
      this.HBInfo[HomeId] ??= {};
      const home = this.HBInfo[HomeId];
      const monsterId = this.gHBCfg(HomeId, BossId)?.MonsterId ?? 0;
      if (!State && this.HbTipBosId === monsterId && ReminderCard.I.drop(CardKind.home)) this.HbTipBosId = 0;
      if (State && home[BossId]?.State === 0) this.remindOfHome(boss, monsterId);
      home[BossId] = boss;
      if (this.hSltInfo?.HomeId === HomeId && this.hSltInfo.BossId === BossId) this.hSltInfo = boss;
    }
  }

  clsHBLData(): void {
    this.HBLData = new Msg.S2CHomeBossDamageRank();
  }

  clsHBRTB(): void {
    this.HBTempBag = [];
  }

  // The bounty

  xs_cfg<Key extends keyof Bounty>(key: Key): Bounty[Key] {
    return Config.I.Cfg_Boss_XuanShangCfg[key];
  }

  /** The challenges that may be bought in a day. */
  getViptLimit(vipLevel: number): number {
    return valueAt(this.xs_cfg('VipBuyTimes'), vipLevel);
  }

  getXSMaxQ(): number {
    return rowsOf(Config.I.Cfg_Boss_XuanShangList).at(-1)?.Quality ?? 0;
  }

  getCanRwd(): boolean {
    const { CurScore = 0, ScoreRewardGet = [] } = this.xs_bossInfo ?? {};
    const tiers = rowsOf(Config.I.Cfg_Boss_XuanShangScore);
    return tiers.some(({ Id, NeedScore }) => NeedScore <= CurScore && !ScoreRewardGet.includes(Id));
  }

  /** Tells the player why not. */
  checkCanEnterSce(): boolean {
    if (this.xs_bossInfo?.Status) return !BagM.I.checkEqpFull();
    MsgToast.Show('未接取悬赏');
    return false;
  }

  private entryBossOf(homeId: number): number {
    const chosen = this.hSltCfg?.HomeId === homeId ? this.hSltCfg.BossId : 0;
    return this.gCanFB(homeId, chosen)?.BossId ?? (chosen || 1);
  }

  private remindOfHome({ HomeId, BossId }: proto.HomeBossInfo, monsterId: number): void {
    if (!this.gBHCfg(HOME_MARK + HomeId) || !this.hasStamina || !mayRemind(BossFn.home)) return;
    const go = () => {
      this.HbTipBosId = 0;
      this.HRsHid = HomeId;
      this.HRsBid = BossId;
      Views.BossP.Show(...BOSS_PAGES[BossFn.home]);
    };
    ReminderCard.I.show(monsterId, go, () => (this.HbTipBosId = 0), CardKind.home);
    this.HbTipBosId = monsterId;
  }

  private uRAttr({ MultiBoss_Cfg, BossHome_Cfg }: Partial<RoleAttrs>): void {
    if (MultiBoss_Cfg && !this.hasOwnSettings) this.MulB_Set_Cfg = parseSettings(MultiBoss_Cfg);
    if (BossHome_Cfg && !this.hasOwnSettings) this.BosH_Set_Cfg = parseSettings(BossHome_Cfg);
    if (MultiBoss_Cfg) E.I.onE(EId.On_UptMBosAutoFgtState);
    if (MultiBoss_Cfg || BossHome_Cfg) E.I.onE(EId.On_BossSettings);
  }
}

/** Not in a boss scene, and not while the player looks at that kind's list. */
function mayRemind(kind: BossFn): boolean {
  return BosCfg.I.currSceneType === BossSceneType.default && OpenLmtM.isOpen(kind) && !Views.BossP.I?.shows(kind);
}
