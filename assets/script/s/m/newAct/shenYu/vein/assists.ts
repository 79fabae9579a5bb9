/** Which partners meet the conditions of a monster, and who is sent for them. */
import { Config, type Row } from '#m/cfg/Config';
import { jsonList } from '#m/uts/records';
import type { PtrHead } from '#s/m/sect/offRwd/PtrHead';
import { SectORM } from '#s/m/sect/offRwd/SectORM';
import type { LMNormalMonster, LMXieZhan } from '#types/proto';

export type Condition = Row<'Cfg_SYLM_FightTogether'>;

export const kindsOf = ({ PartnerType }: Condition) => jsonList<number>(PartnerType);

export const conditionsOf = ({ XiezhanId }: LMNormalMonster) =>
  XiezhanId.flatMap((id) => Config.I.Cfg_SYLM_FightTogether[id] ?? []);

export function fits(condition: Condition, { sysType, Quality }: PtrHead): boolean {
  const place = kindsOf(condition).indexOf(sysType);
  return place >= 0 && Quality >= (jsonList<number>(condition.Quality)[place] ?? 0);
}

/** A partner may count for several conditions. */
export const meeting = (condition: Condition, heads: readonly PtrHead[]) =>
  heads.filter((head) => fits(condition, head));

export const isMet = (condition: Condition, heads: readonly PtrHead[]) =>
  meeting(condition, heads).length >= condition.PartnerNum;

/** As the server wants to know them. */
export function assistOf(condition: Condition, heads: readonly PtrHead[]): LMXieZhan {
  const team = meeting(condition, heads).slice(0, condition.PartnerNum);
  return {
    xiezhanId: condition.Id,
    PartnerNum: condition.PartnerNum,
    PartnerId: team.map(({ IId }) => Number(IId)),
    Quality: team.map(({ Quality }) => Quality),
    PartenType: team.map(({ sysType }) => sysType),
    PetId: team.map(({ Id, IId }) => (Id === IId ? '0' : Id)),
  };
}

/** The least first: each serves once a day, and the good ones are left for the monsters that ask for them. */
const leastFirst = (kind: number) =>
  SectORM.I.getDataByType(kind)
    .reverse()
    .sort((a, b) => a.Quality - b.Quality);

/** Partners for all conditions, as far as there are any and the slots suffice. */
export function chooseAssists(
  conditions: readonly Condition[],
  slots: number,
  mayServe: (head: PtrHead) => boolean,
): PtrHead[] {
  const team: PtrHead[] = [];
  for (const condition of conditions) {
    for (const head of kindsOf(condition).flatMap(leastFirst)) {
      if (team.length >= slots || isMet(condition, team)) break;
      if (fits(condition, head) && mayServe(head) && !team.some((each) => each.is(head))) team.push(head);
    }
  }
  return team;
}
