import { Config } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CPlayerXZXS, XZXSPartner, XZXSTask } from '#types/proto';
import { PartnerKind } from '../ids';
import type { PtrHead } from './PtrHead';
import { headOf, ownHeads, recordOf } from './pools';
import { fateHolds, fits, isAlike, isSamePartner, type Wish, wishesOf, wishFor } from './rules';

type Key = 'Rarity' | 'Quality' | 'Type' | 'Reborn' | 'Level' | 'Star' | 'IId';

/** By weight. What a lent partner's record does not tell is 0 for all of them. */
const KEYS: Record<number, Key[] | undefined> = {
  [PartnerKind.pet]: ['Rarity', 'Quality', 'Type', 'Reborn', 'Level', 'IId'],
  [PartnerKind.fairy]: ['Rarity', 'Star', 'IId'],
  [PartnerKind.warGod]: ['Quality', 'IId'],
};
const FILLERS = [PartnerKind.pet, PartnerKind.fairy, PartnerKind.warGod];

/** The first fate partner of the condition's kind who is not in the team yet. One who does not meet it ends the search. */
function fateFor(
  { PartnerType, PartnerId, Quality, Rarity }: Wish,
  fated: readonly PtrHead[],
  team: readonly PtrHead[],
) {
  for (const head of fated.filter(({ sysType }) => sysType === PartnerType)) {
    const isNamed = !PartnerId || head.Id === `${PartnerId}`;
    if (!isNamed || head.Quality < Quality || head.Rarity < Rarity) return undefined;
    if (!team.some(({ sysType, IId }) => sysType === PartnerType && IId === head.IId)) return head;
  }
  return undefined;
}

/** The bounty tasks, and the choice of partners for them. */
export class SectORM extends ModBse {
  static get I(): SectORM {
    return single(SectORM);
  }

  offRwdData: S2CPlayerXZXS | null = null;
  /** By task id, whom the server proposes for a start with one key. */
  readonly tempTskPtrs = new Map<number, XZXSPartner[]>();
  /** The task in the dispatch panel, and how many partners stand on it. */
  currTaskData: XZXSTask | null = null;
  tskSltPtrNum = 0;
  /** The help-setting window is open, and has no room left. */
  isHelpFull = false;
  lent: XZXSPartner[] = [];

  readonly getDataByType = ownHeads;
  readonly ptrToHead = headOf;
  readonly headToPtr = recordOf;

  get tasks(): XZXSTask[] {
    return this.offRwdData?.Tasks ?? [];
  }

  getNameCfg(id: number) {
    return Config.I.Cfg_XZXS_Name_Data[id];
  }

  getCondition(id: number) {
    return Config.I.Cfg_XZXS_Condition_Data[id];
  }

  getFate(id: number) {
    return Config.I.Cfg_XZXS_Fate_Data[id];
  }

  getLvCfg(level: number) {
    return Config.I.Cfg_XZXS_Level_Data[level];
  }

  conditionsOf({ TaskConditionId }: XZXSTask) {
    return TaskConditionId.flatMap((id) => this.getCondition(id) ?? []);
  }

  getOHPByType(kind: number): PtrHead[] {
    return this.lent.filter(({ PType }) => PType === kind).map(headOf);
  }

  isServing(head: PtrHead, isSame = isSamePartner): boolean {
    const record = recordOf(head);
    return this.tasks.some(({ partners }) => partners.some((each) => isSame(each, record)));
  }

  checkFate(fateId: number, heads: readonly PtrHead[]): boolean {
    return fateHolds(heads.map(recordOf), this.getFate(fateId));
  }

  /** An own partner where one will do, else a lent one. */
  getOnePartner(kind: number, chosen: readonly PtrHead[], id = 0, quality = 0, rarity = 0): PtrHead | undefined {
    const from = (pool: PtrHead[]) =>
      this.matchHead(
        pool.sort((a, b) => a.Quality - b.Quality),
        chosen,
        KEYS[kind] ?? [],
        kind,
        id,
        quality,
        rarity,
      );
    return from(this.getDataByType(kind)) ?? from(this.getOHPByType(kind));
  }

  matchHead(
    pool: readonly PtrHead[],
    chosen: readonly PtrHead[],
    keys: readonly Key[],
    ...wished: Parameters<typeof wishFor>
  ) {
    const isFree = (head: PtrHead) => !chosen.some(({ Id }) => Id === head.Id) && !this.isServing(head, isAlike);
    return this.matchHd(
      pool.filter((head) => fits(recordOf(head), wishFor(...wished)) && isFree(head)),
      keys,
    );
  }

  /** The least of them, so that the good ones are left for tasks that need them. */
  matchHd(candidates: readonly PtrHead[], keys: readonly Key[]): PtrHead | undefined {
    const gap = (a: PtrHead, b: PtrHead) => keys.map((key) => Number(a[key]) - Number(b[key])).find(Boolean) ?? 0;
    return candidates.toSorted(gap)[0];
  }

  /** Partners for the conditions, fate partners first; when all are met, the rest of the fate, and then anybody. */
  fill(task: XZXSTask): PtrHead[] {
    const add = (heads: PtrHead[], { PartnerType, PartnerId, Quality, Rarity }: Wish) => {
      const head = this.getOnePartner(PartnerType, heads, PartnerId, Quality, Rarity);
      return head !== undefined && heads.push(head) > 0;
    };
    const fated: PtrHead[] = [];
    const team: PtrHead[] = [];
    for (const wish of wishesOf(this.getFate(task.TaskFateId))) add(fated, wish);
    let areMet = true;
    for (const condition of this.conditionsOf(task)) {
      for (let turn = 0; turn < condition.PartnerNum; turn++) {
        const head = fateFor(condition, fated, team);
        if (head) team.push(head);
        else if (!add(team, condition)) areMet = false;
      }
    }
    if (areMet) {
      const rest = fated.filter((head) => !team.some((each) => each.is(head)));
      team.push(...rest);
      for (const kind of FILLERS) while (team.length < task.PartnerNum && add(team, wishFor(kind)));
    }
    return team.slice(0, task.PartnerNum);
  }
}
