import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import type { S2CPrizeReport } from '#types/proto';
import { Outcome } from '../../kinds';

export interface RankLine {
  caption: string;
  value: string;
  /** `way` is 1 for a rise, -1 for a fall and 0 for no arrow. */
  change?: { text: string; way: number };
}

const SEASON_POINTS = { won: 8, lost: 9 };

const signed = (by: number) => ({ text: by ? String(by) : '未变化', way: Math.sign(by) });

const line = (caption: string, value: number | string, change?: RankLine['change']) => ({
  caption,
  value: String(value),
  change,
});

/** A smaller number is the better rank, and 0 is none. */
function seasonLine(caption: string, now: number, before: number): RankLine {
  const change = { ...signed(Math.abs(before - now)), way: Math.sign(before - now) };
  return { caption, value: now > 0 ? String(now) : '未上榜', change: now > 0 && before > 0 ? change : undefined };
}

/** The two lines of a ranked fight's result, and a season fight's points. */
export function rankLines(report: S2CPrizeReport): { lines: RankLine[]; score?: { total: number; gain: number } } {
  const [first = 0, firstChange = 0, second = 0, secondChange = 0, total = 0] = report.Data;
  const role = RoleM.I.d;
  switch (report.FBType) {
    case T.TianTi_Dan:
    case T.TianTi_Shuang:
      return {
        lines: [
          line('历史最高排名:', first || role.TTHistoryRank, firstChange > 0 ? signed(firstChange) : undefined),
          line('当前排名:', second || role.TTRank, signed(secondChange)),
        ],
      };
    case T.Family_Fight:
      return {
        lines: [line('我的积分:', first, signed(firstChange)), line('我的排名:', second, signed(secondChange))],
      };
    case T.Zszz_Jifen:
    case T.Zszz_Taotai: {
      const setting = report.Type === Outcome.win ? SEASON_POINTS.won : SEASON_POINTS.lost;
      return {
        lines: [seasonLine('赛季最高排名:', first, firstChange), seasonLine('当前排名:', second, secondChange)],
        score: { total, gain: Config.I.Cfg_ZSGodAttribute_Data[setting]?.IntValue ?? 0 },
      };
    }
    default:
      return {
        lines: [line('历史最高排名:', role.JJCHistoryRank), line('当前排名:', role.JJCRank, signed(report.JJC))],
      };
  }
}
