import { Config, type Row } from '#m/cfg/Config';
import { jsonList } from '#m/uts/records';
import { single } from '#m/uts/single';
import { SearchSetting } from './kinds';

const POWER_UNIT = 10_000;

/** The first position whose value is not below the wanted one. */
function lowerBound(rising: readonly number[], value: number): number {
  const at = rising.findIndex((each) => each >= value);
  return at < 0 ? rising.length : at;
}

const nearest = <Entry>(list: readonly Entry[], at: number): Entry | undefined => list[Math.min(at, list.length - 1)];

/** The settings of the exploration, its levels and the damage of its fights. */
export class SYSearchConfig {
  static get I(): SYSearchConfig {
    return single(SYSearchConfig);
  }

  private level_max_exps: number[] = [];
  private levels_ids: number[] = [];
  private walked = false;
  private partnernums: number[] = [];
  private modelnum_by_index: number[] = [];
  private min_fightvalues: number[] = [];

  init(): void {}

  private number(setting: SearchSetting, missing: number): number {
    return Config.I.Cfg_SYExplore[setting]?.IntValue ?? missing;
  }

  getBossFightTime = () => this.number(SearchSetting.fightTime, 0);
  /** How many partners of one player may seal the same soul well. */
  getLimitSoulWellPartnerCount = () => this.number(SearchSetting.sealsOfOne, 1);
  getSoulWellRewardId = () => this.number(SearchSetting.sealReward, 0);
  getLockTime = () => this.number(SearchSetting.lockTime, 2);
  /** In seconds. */
  getCollectTime = () => this.number(SearchSetting.collectTime, 8);
  /** The seconds between two hits on a boss. */
  getFightBossCD = () => this.number(SearchSetting.fightPause, 0) || 10;
  /** The places of a boss's line-up. */
  getPartnerLimitCount = () => this.number(SearchSetting.places, 0);
  getTaskViewBtnGoActive = () => this.number(SearchSetting.showsGo, 1) !== 0;

  // Levels

  private walkLevels(): void {
    if (this.walked) return;
    this.walked = true;
    for (const { ID, ExploreExp } of Config.I.Cfg_SYExploreLv) {
      const { length } = this.level_max_exps;
      const at = ExploreExp === this.level_max_exps[length - 1] ? length : lowerBound(this.level_max_exps, ExploreExp);
      this.level_max_exps.splice(at, 0, ExploreExp);
      this.levels_ids.splice(at, 0, ID);
    }
  }

  getLevelByExp(experience: number): number {
    this.walkLevels();
    const at = lowerBound(this.level_max_exps, experience);
    return this.levels_ids[this.level_max_exps[at] === experience ? at : at - 1] ?? 0;
  }

  getLevelRewardLength(): number {
    this.walkLevels();
    return this.levels_ids.length;
  }

  getCfgLevelRewardByIndex(index: number): Row<'Cfg_SYExploreLv'> | undefined {
    return Config.I.Cfg_SYExploreLv[index];
  }

  getCfgLevelRewardByLevel(level: number): Row<'Cfg_SYExploreLv'> | undefined {
    this.walkLevels();
    const at = this.levels_ids.indexOf(level);
    return at < 0 ? Config.I.Cfg_SYExploreLv.at(-1) : this.getCfgLevelRewardByIndex(at);
  }

  // Fights with bosses

  /** The figures that stand for so many partners. */
  getFightBossShowModelNum(partners: number): number {
    if (!this.partnernums.length) {
      const pairs = jsonList<[figures: number, partners: number]>(
        Config.I.Cfg_SYExplore[SearchSetting.figures]?.StringValue ?? '',
      );
      this.modelnum_by_index = pairs.map(([figures]) => figures);
      this.partnernums = pairs.map(([, count]) => count);
    }
    if (!this.partnernums.length || partners < this.partnernums[0]) return 0;
    return nearest(this.modelnum_by_index, lowerBound(this.partnernums, partners)) ?? 0;
  }

  getFightBossOneDmg(power = 0): number {
    const rows = Config.I.Cfg_SYExploreBOSSBat;
    if (!this.min_fightvalues.length) {
      this.min_fightvalues = rows.map(
        ({ CombatNumSection }) => (jsonList<number>(CombatNumSection)[0] ?? 0) * POWER_UNIT,
      );
    }
    return nearest(rows, lowerBound(this.min_fightvalues, power))?.Dmg ?? 1;
  }
}
