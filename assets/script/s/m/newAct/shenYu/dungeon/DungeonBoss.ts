import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { J2CSZZoneBoss } from '#types/proto';
import { getAttrMCfg } from '../gridTypes';
import { ShenYM } from '../ShenYM';
import { FbRankType } from '../SYConfig';
import type { DungeonSites } from './DungeonSites';

/** Refresh id, seconds until it rages, points for its ranking, and the `FbRankType` of that. */
type BossEntry = readonly [refreshId: number, seconds: number, points: number, rankType: FbRankType];

/** The client's clock of the domain may be so many seconds behind. */
const CLOCK_LAG = 1;

/** The bosses of a dungeon, which come one after the other. */
export class DungeonBoss {
  /** The server's latest word; null when no boss is left. */
  boss_ocuppy: J2CSZZoneBoss | null = null;
  bossRefreshTime = 0;
  boss_index = 0;
  boss_max_time = 0;
  boss_rank_type: FbRankType = FbRankType.TotalHurt;
  boss_id = 0;
  boss_name = '';
  boss_max_hp = 1;
  boss_hp = 0;
  boss_fight_value = 0;

  constructor(private readonly sites: DungeonSites) {}

  setBossOcuppy(boss: J2CSZZoneBoss): void {
    if (!boss.BossId) {
      this.boss_ocuppy = null;
      this.boss_hp = 0;
      this.boss_index = this.getBossInfoList().length;
      for (const id of [EId.On_SYFB_BossRefresh, EId.On_SYFB_BossOcuppyChange]) E.I.onE(id);
      for (const id of [EId.On_SYFB_PlayersChange, EId.On_SYFB_BossRanktypeChange]) E.I.onE(id);
      return;
    }
    this.boss_ocuppy = boss;
    this.bossRefreshTime = boss.BossRefreshTime;
    this.setBossIndex(boss.BossIndex);
    this.initBossInfo(boss.BossId);
    if (boss.MaxHp) this.boss_max_hp = boss.MaxHp;
    const isFallen = boss.BossRefreshTime > ShenYM.I.getSYServerTime() + CLOCK_LAG;
    this.boss_hp = boss.Hp ?? (isFallen ? 0 : this.boss_max_hp);
    const isRefreshing = this.isRefreshing();
    if (!isRefreshing) E.I.onE(EId.On_SYFB_BossRefresh);
    E.I.onE(EId.On_SYFB_BossRanktypeChange);
    E.I.onE(EId.On_SYFB_PlayersChange);
    E.I.onE(EId.On_SYFB_BossOcuppyChange, isRefreshing);
  }

  setBossIndex(index: number): void {
    this.boss_index = index;
    this.boss_rank_type = this.getBossInfoList()[index]?.[3] || FbRankType.TotalHurt;
  }

  /** Without values for its level, power and health stay as they are. */
  initBossInfo(bossId: number): void {
    this.boss_max_time = this.getBossCfgInfo()[this.boss_index]?.[1] ?? 0;
    const row = Config.I.Cfg_Refresh_Data[bossId];
    const level = row?.MonsterLevel === -1 ? ShenYM.I.getWorldLevel() : (row?.MonsterLevel ?? 0);
    const values = getAttrMCfg(row?.AttrId_Boss ?? 0, level);
    if (values) {
      this.boss_fight_value = values.FightValue ?? 0;
      this.boss_max_hp = this.boss_hp = values.Attr_1 ?? 0;
    }
    this.boss_id = bossId;
    this.boss_name = Config.I.Cfg_Monster_Data[Number.parseInt(row?.MonsterIds ?? '', 10)]?.Name ?? '';
  }

  /** In the order in which they come. */
  getBossInfoList(): readonly BossEntry[] {
    const row = Config.I.Cfg_GodActivity_Data[this.sites.getBossSite() ?? 0];
    return row ? (JSON.parse(row.Bosses) as BossEntry[]) : [];
  }

  getBossCfgInfo = () => this.getBossInfoList();
  isHaveBoss = () => this.boss_ocuppy !== null;
  isDieBoss = () => this.isHaveBoss() && this.boss_hp <= 0;
  isRefreshing = () => this.bossRefreshTime > ShenYM.I.getSYServerTime() && this.getCurBossHp() === 0;
  isLast = () => !this.isHaveBoss() || this.boss_index >= this.getBossInfoList().length - 1;

  /** 0 while it is dead or has not come yet. */
  getCurBossHp = () => (this.isHaveBoss() ? this.boss_hp : 0);
  getBossHp = () => this.boss_hp;
  getBossMaxHp = () => this.boss_max_hp;
  getBossFightValue = () => this.boss_fight_value;
  getBossName = () => this.boss_name;
  getBossId = () => this.boss_id;
  getBossRankType = () => this.boss_rank_type;
  getBossOcuppy = () => this.boss_ocuppy;

  clear(): void {
    this.boss_ocuppy = null;
    this.bossRefreshTime = this.boss_index = this.boss_hp = this.boss_id = 0;
  }
}
