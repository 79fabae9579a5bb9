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

/** For each condition the first partner of each of its kinds that fits, as far as the slots suffice. */
export function chooseAssists(
  conditions: readonly Condition[],
  slots: number,
  mayServe: (head: PtrHead) => boolean,
): PtrHead[] {
  const team: PtrHead[] = [];
  for (const condition of conditions) {
    for (const kind of kindsOf(condition)) {
      const first = SectORM.I.getDataByType(kind).find((head) => fits(condition, head) && mayServe(head));
      if (first && team.length < slots && !team.some((each) => each.is(first))) team.push(first);
    }
  }
  return team;
}
