import type { Row } from '#m/cfg/Config';

export type KingLevel = Row<'Cfg_KingRank_Data'>;

/** The level that a total of stars reaches, and the stars lit in it. The last level keeps what is beyond it. */
export function levelOfStars(levels: Readonly<Record<number, KingLevel | undefined>>, total: number) {
  let left = Math.max(0, total);
  let reached: { cfg: KingLevel | undefined; star: number } = { cfg: undefined, star: 0 };
  for (let cfg = levels[1]; cfg; cfg = levels[cfg.Id + 1]) {
    if (left < cfg.Star) return { cfg, star: left };
    left -= cfg.Star;
    reached = { cfg, star: cfg.Star };
  }
  return reached;
}
