import { Config } from '#m/cfg/Config';
import { InstanceType } from '#s/m/task/TaskType';

const UNITS: Partial<Record<number, string>> = {
  [InstanceType.StageBoss]: '关',
  [InstanceType.Heavenly]: '层',
  [InstanceType.Demon]: '层',
  [InstanceType.Tower]: '层',
};
const GROUNDS: Partial<Record<number, string>> = { 6: 'zbbg_jin2', 7: 'zbbg_cai2', 8: 'zbbg_cai2' };

/** The display rules that rankings share. */
export const RankM = {
  /** What a dungeon's ranking counts. */
  getRankDescByType: (instanceType: number) => UNITS[instanceType] ?? '',

  getRankBg(itemId: number): string {
    const item = Config.I.GetCfgItem(itemId);
    return item ? `i/com/g/${GROUNDS[item.Quality] ?? ''}` : '';
  },
};
