import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { updatedHealth } from '#m/map/units/health';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { OwnExit } from '#s/com/SceQut';
import { instanceType } from '#s/m/boss/roleInScene';
import { SceneBossInfo } from '#s/m/boss/SceneBossInfo';
import type * as proto from '#types/proto';

type Boss = Pick<SceneBossInfo, 'Id' | 'BossId' | 'BLv' | 'Hp' | 'MHp' | 'Hp1' | 'MHp1'>;

/** The relic contest: its areas, and the scene that the role is in. */
export class RlcFgtM extends ModBse {
  static get I(): RlcFgtM {
    return single(RlcFgtM);
  }

  actJoin = false;
  curId = 0;
  RlcAreaScrData: proto.S2CYiJiScoreRank | null = null;
  RlcEnemyPlayer: readonly proto.YiJiPlayer[] = [];
  FlyItem: proto.ItemData[] = [];
  /** The last answer about the own commissions. */
  entrustInfo: proto.S2CEntrustInfo | null = null;

  private areas: readonly proto.YiJiArea[] = [];
  private damage: readonly proto.YiJiDamage[] = [];
  private owner: proto.S2CYiJiOwnerPlayer | null = null;
  private boss: Boss | null = null;

  get EntrustId(): number {
    return Config.I.Cfg_Config_YJZD.YJZDEntrustId;
  }

  get RlcInfo(): readonly proto.YiJiArea[] {
    return this.areas;
  }

  set RlcInfo(areas: readonly proto.YiJiArea[]) {
    this.areas = areas;
    E.I.onE(EId.On_RlcInfoData);
  }

  get RlcDemageRank(): readonly proto.YiJiDamage[] {
    return this.damage;
  }

  set RlcDemageRank(damage: readonly proto.YiJiDamage[]) {
    this.damage = damage;
    E.I.onE(EId.On_RlcDemageRank);
  }

  get RlcOwnerPlayer(): proto.S2CYiJiOwnerPlayer | null {
    return this.owner;
  }

  set RlcOwnerPlayer(owner: proto.S2CYiJiOwnerPlayer | null) {
    this.owner = owner;
    E.I.onE(EId.On_RlcBossInfoUp);
  }

  get bossInfo(): SceneBossInfo {
    const info = new SceneBossInfo({ ...this.boss, InstanceType: OwnExit.RelicContest });
    if (!this.owner?.Player || !info.Hp) return info;
    const { UserId: UId, Nick: UNick, LoginAreaId: AreaId, World, Head, HeadFrame } = this.owner.Player;
    return Object.assign(info, {
      UId,
      UNick,
      AreaId,
      World,
      ShowHead: Head,
      ShowHeadFrame: HeadFrame,
      OwnHp: this.owner.Hp || undefined,
    });
  }

  getRlcInfoById(areaId: number): proto.YiJiArea | undefined {
    return this.areas.find(({ Id }) => Id === areaId);
  }

  getRlcAreaScrDataById(areaId: number): proto.YiJiScore[] | undefined {
    return this.RlcAreaScrData?.Items.filter(({ Id }) => Id === areaId);
  }

  /** Hears the monsters of every map, and keeps a relic's boss. */
  setRlcBIByEnter({ Id, IID, Hp, MHp, Hp1, MHp1 }: proto.S2CMonsterEnterMap): void {
    const areas = rowsOf(Config.I.Cfg_YJZDInfo);
    const area = areas.find(({ BossId }) => BossId === IID);
    // Where the table names no boss, a relic's only monster is it.
    const isOnlyMonster = instanceType() === OwnExit.RelicContest && !areas.some(({ BossId }) => BossId);
    if (area || isOnlyMonster)
      this.setBoss({ Id, BossId: IID, BLv: area ? `${area.BossLv}级` : '', Hp, MHp, Hp1, MHp1 });
  }

  setRlcBIByUp(update: proto.S2CUpMonsterInfo): void {
    if (this.boss?.Id === update.Id) this.setBoss({ ...this.boss, ...updatedHealth(this.boss, update) });
  }

  clsRlcBossInfo(): void {
    this.setBoss(null);
  }

  clearScoreDt(): void {
    this.RlcAreaScrData = null;
  }

  clearRlcInfo(): void {
    this.RlcInfo = [];
  }

  resetDt(): void {
    this.clsRlcBossInfo();
    this.RlcEnemyPlayer = [];
    this.RlcDemageRank = [];
    this.RlcOwnerPlayer = null;
    this.FlyItem = [];
  }

  private setBoss(boss: Boss | null): void {
    this.boss = boss;
    E.I.onE(EId.On_RlcBossInfoUp);
  }
}
