import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import type { FullRank, SimpleRank } from '#types/proto';

/** One place of any ranking, as the shared podium and list show it. All texts are plain. */
export interface RankEntry {
  place: number;
  name: string;
  value: string;
  /** A tap opens this player's card. Leave it out for a sect or a team. */
  userId?: number;
  head?: number;
  frame?: number;
  /** The podium shows this figure, and the head where there is none. */
  looks?: RoleAttrs;
  /** The id of a title to show above the figure. */
  title?: number;
}

/** For the replies that have the common short and full records. */
export function rankEntries(
  reply: { SimpleDataRank: readonly SimpleRank[]; FullDataRank?: readonly FullRank[] },
  wording = (record: SimpleRank) => ConvertNum(record.SortValue),
): RankEntry[] {
  return reply.SimpleDataRank.map((record) => {
    const full = reply.FullDataRank?.find(({ R }) => R === record.R);
    return {
      place: record.R,
      name: WorldStrFormat(record.World) + record.Name,
      value: wording(record),
      userId: record.Id,
      head: record.Head,
      frame: record.HeadFrame,
      looks: full && RoleM.I.GetUser(full).d,
    };
  });
}
