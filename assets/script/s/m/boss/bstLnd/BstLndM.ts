import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config, type Row } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { rowsOf } from '#m/cfg/table';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { BeastM } from '#s/m/role/beast/BeastM';
import type { S2CXsdDamageRank, S2CXsdMyDamage, XLDBoss, XsdBoss } from '#types/proto';
import { BossFn, CardKind } from '../ids';
import { ReminderCard } from '../ReminderCard';
import { instanceType, monsterOnMap } from '../roleInScene';
import { BstLndN } from './BstLndN';
import { BY_REBIRTH, BY_STAGE, COLLECTS, FATIGUE, Island, sceneIsland } from './ids';

export type IslandBossRow = Row<'Cfg_XSD_Boss'>;

export interface IslandBoss {
  cfg: IslandBossRow;
  info: XsdBoss | undefined;
}

/** By island, then boss id. */
type ByBoss<Value> = Record<Island, Partial<Record<number, Value>>>;

const REVIVED = ['XLRveBoss', 'XSRveBoss', 'XMRveBoss'] as const;

const byBoss = <Value>(): ByBoss<Value> => ({ 0: {}, 1: {}, 2: {} });
const markOf = (island: Island, bossId: number) => `${island}:${bossId}`;
export const isCollectable = (row: IslandBossRow | undefined) => row?.MonsterType === MONSTER_TYPE.Goods;

function passes(refusal: string, show: boolean): boolean {
  if (show && refusal) MsgToast.Show(refusal);
  return refusal === '';
}

/** Beast land: an island of bosses that are fought from the page, and two that are scenes. */
export class BstLndM extends ModBse {
  static get I(): BstLndM {
    return single(BstLndM);
  }

  XLDBossArr: readonly XLDBoss[] = [];
  readonly _XSBossInfo = byBoss<XsdBoss>();
  hurtRk = byBoss<S2CXsdDamageRank>();
  hurtMyRk = byBoss<S2CXsdMyDamage>();
  /** Today's purchases of fatigue, by island: as the server last told them, and as counted here since. */
  bought: readonly number[] = [];
  countedBuys: Partial<Record<Island, number>> = {};
  /** What the role has entered the scene for. */
  FgtDaoId = Island.spirits;
  FgtBossId = 0;
  /** The boss that has come back on each island, until the tab has selected it. */
  XLRveBoss: XLDBoss | null = null;
  XSRveBoss: XsdBoss | null = null;
  XMRveBoss: XsdBoss | null = null;
  selectDaoId = Island.spirits;
  selectBossId = 0;

  /** The bosses whose return is announced. Stored as "island:boss|…". */
  private marks = new Set<string>();

  XLD_BossInfoById(id: number): { cfg: Row<'Cfg_XSD_Boss_XL'> | undefined; info: XLDBoss | undefined } {
    return { cfg: Config.I.Cfg_XSD_Boss_XL[id], info: this.XLDBossArr.find(({ Id }) => Id === id) };
  }

  getXLDropId(id: number): number {
    return Config.I.Cfg_XSD_Boss_XL[id]?.DropId ?? 0;
  }

  getXsdBosCfg(island: Island): IslandBossRow[] {
    return rowsOf(Config.I.Cfg_XSD_Boss).filter(({ XsdId }) => XsdId === island);
  }

  xsBossCfg(island: Island, bossId: number): IslandBossRow | undefined {
    return this.getXsdBosCfg(island).find(({ BossId }) => BossId === bossId);
  }

  xsBossCfgByMstId(island: Island, monsterId: number): IslandBossRow | undefined {
    return this.getXsdBosCfg(island).find(({ MonsterId }) => MonsterId === monsterId);
  }

  collMstCfg(island: Island): IslandBossRow | undefined {
    return this.getXsdBosCfg(island).find(isCollectable);
  }

  xsBossById(island: Island, bossId: number): Partial<IslandBoss> {
    return { cfg: this.xsBossCfg(island, bossId), info: this._XSBossInfo[island][bossId] };
  }

  xsBossByDid(island: Island): IslandBoss[] {
    return this.getXsdBosCfg(island).map((cfg) => ({ cfg, info: this._XSBossInfo[island][cfg.BossId] }));
  }

  /** The boss that this player owns. */
  getMstIdByUId(island: Island, userId: number): { sysBossId: number; xsdBossId: number } {
    const owned = Object.values(this._XSBossInfo[island]).find((boss) => boss?.BossOwner?.User?.UserId === userId);
    const row = owned && this.xsBossCfg(island, owned.BossId);
    return { sysBossId: (row && monsterOnMap(row.MonsterId)?.roleModel.userID) ?? 0, xsdBossId: owned?.BossId ?? 0 };
  }

  getLeftTms(island: Island): number {
    return RoleM.I.d[FATIGUE[sceneIsland(island)]];
  }

  getCollTms(island: Island): number {
    return RoleM.I.d[COLLECTS[sceneIsland(island)]];
  }

  getBuyTms(island: Island): number {
    return Math.max(this.bought[island] ?? 0, this.countedBuys[island] ?? 0);
  }

  getBuyLeftTms(island: Island): number {
    return Math.max(0, BuyTmsTip.allowed(Config.I.Cfg_Xsd_All[island]?.LimitTimesId ?? 0) - this.getBuyTms(island));
  }

  limitCheck(island: Island, bossId: number): { lock: boolean; tip: string } {
    const row = island === Island.spirits ? Config.I.Cfg_XSD_Boss_XL[bossId] : this.xsBossCfg(island, bossId);
    const { BeastId = 0, Unlock = '' } = row ?? {};
    const [kind, value] = Unlock.split(':').map(Number);
    const { Reborn, CurrStage } = RoleM.I.d;
    if (BeastId && !BeastM.I.gInfo(BeastId)?.IsUnlock) {
      return { lock: true, tip: `需解锁凶兽${Config.I.Cfg_Beast[BeastId]?.Name ?? ''}` };
    }
    if (kind === BY_REBIRTH && Reborn < value) return { lock: true, tip: `需达到${value}转` };
    if (kind === BY_STAGE && CurrStage < value) return { lock: true, tip: `需达到${value}关卡` };
    return { lock: false, tip: '' };
  }

  XLFgtCheck(state: XLDBoss | undefined, show = false): boolean {
    if (!state) return false;
    const refusals = [
      this.limitCheck(Island.spirits, state.Id).tip,
      state.L <= 0 && '挑战次数不足',
      state.NT >= Now() && 'BOSS正在复活中',
    ];
    return passes(refusals.find(Boolean) || '', show);
  }

  checkFight(island: Island, bossId: number, show = false): boolean {
    const { tip } = this.limitCheck(island, bossId);
    if (tip) return passes(tip, show);
    if (island === Island.spirits) return this.XLFgtCheck(this.XLD_BossInfoById(bossId).info, show);
    const { cfg, info } = this.xsBossById(island, bossId);
    if (!cfg || !info) return false;
    const isAway = !info.State && info.ReliveTimestamp > Now();
    const refusals = isCollectable(cfg)
      ? [this.getCollTms(island) <= 0 && '今日采集次数已用完', isAway && '采集物尚未刷新']
      : [this.getLeftTms(island) <= 0 && '疲劳值不足', isAway && 'BOSS正在复活中'];
    return passes(refusals.find(Boolean) || '', show);
  }

  initTogS(text: string): void {
    this.marks = new Set(text.split('|').filter(Boolean));
  }

  getTogS(island: Island, bossId: number): 0 | 1 {
    return this.marks.has(markOf(island, bossId)) ? 1 : 0;
  }

  setTogS(island: Island, bossId: number, state: number): void {
    this.marks[state ? 'add' : 'delete'](markOf(island, bossId));
    BstLndN.I.c_settings([...this.marks].join('|'));
  }

  /** A marked boss that can be fought. */
  redDotState(island: Island, bossId: number): boolean {
    return this.getTogS(island, bossId) === 1 && this.checkFight(island, bossId);
  }

  maySweep(id: number): boolean {
    return this.XLD_BossInfoById(id).info?.K === 1 && this.checkFight(Island.spirits, id);
  }

  setXLBoss(list: readonly XLDBoss[]): void {
    const fallen = this.XLDBossArr.filter(({ BossState }) => !BossState).map(({ Id }) => Id);
    this.XLDBossArr = list;
    const back = list.find(({ Id, BossState }) => BossState && fallen.includes(Id) && this.redDotState(0, Id));
    if (!back) return;
    this.XLRveBoss = back;
    this.announce(Config.I.Cfg_XSD_Boss_XL[back.Id]?.BossId ?? 0, Island.spirits);
  }

  setXSBoss(list: readonly XsdBoss[]): void {
    for (const state of list.filter((entry) => entry?.XsdId in Island)) {
      const island: Island = state.XsdId;
      const hadFallen = this._XSBossInfo[island][state.BossId]?.State === 0;
      this._XSBossInfo[island][state.BossId] = state;
      if (hadFallen && this.xsShowBR(state)) this[island === Island.beasts ? 'XSRveBoss' : 'XMRveBoss'] ??= state;
    }
    const pending = [this.XSRveBoss, this.XMRveBoss].flatMap((boss) => boss ?? []);
    const back = pending.find(({ XsdId, BossId }) =>
      this.xsShowBR(this._XSBossInfo[XsdId as Island][BossId] as XsdBoss),
    );
    if (back) this.xsBosRve(back, back.XsdId);
  }

  xsShowBR({ XsdId, BossId, State }: XsdBoss): boolean {
    return State === 1 && instanceType() === MapType.Default && this.redDotState(XsdId, BossId);
  }

  xsBosRve({ BossId }: XsdBoss, island: Island): void {
    this.announce(this.xsBossCfg(island, BossId)?.MonsterId ?? 0, island);
  }

  /** The boss that has come back on that island, once. */
  takeRevived(island: Island): number {
    const id = [this.XLRveBoss?.Id, this.XSRveBoss?.BossId, this.XMRveBoss?.BossId][island] ?? 0;
    if (id) this.XLRveBoss = this.XSRveBoss = this.XMRveBoss = null;
    return id;
  }

  forgetRevived(island: Island): void {
    this[REVIVED[island]] = null;
  }

  forgetDamage(): void {
    this.hurtRk = byBoss();
    this.hurtMyRk = byBoss();
  }

  private announce(monsterId: number, island: Island): void {
    if (instanceType() !== MapType.Default) return;
    ReminderCard.I.show(
      monsterId,
      () => Link.I.To(BossFn.beastLand, island),
      () => {},
      CardKind.beastLand,
    );
  }
}
