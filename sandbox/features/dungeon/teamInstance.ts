import type { Row } from '#m/cfg/Config';
import { gtSVIP } from '#m/uts/gameTexts';
import { str2Array } from '#m/uts/itemTexts';
import { ChainRequest } from '#s/com/ReportChain';
import { DungeonCounter, DungeonFn, TEAM_KINDS } from '#s/m/fuBen/ids';
import { TEAM_TABS } from '#s/m/fuBen/team/tabs';
import { Outcome } from '#s/m/result/kinds';
import { decideFight, handOut } from '#sandbox/features/fight';
import { hostedNow, repeatHosted } from '#sandbox/features/hosting';
import { memberRecord, sideBySide } from '#sandbox/features/team/teams';
import {
  amountsOf,
  attrs,
  count,
  daily,
  drawApart,
  feature,
  grantOrMail,
  isOpen,
  luck,
  matchesFor,
  type Person,
  type Player,
  reportPrize,
  rowsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { BOSS_IDS, MONSTER_IDS } from '#table/monsters';
import { ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { buyAttempt, monster, termsOf } from './shared';

type Kind = Row<'Cfg_Instance_Team_Cfg_Data'>;

/** A run is decided whole when it starts, so that a skip changes nothing. */
interface Run {
  row: Kind;
  unsent: { Stage: number; Report: S2CBattlefieldReport }[];
  lastIdx: number;
  cleared: number;
  rounds: number;
}

const GROWTH_PER_STAGE = 1.09;
/** The table's prize is that of so many stages. */
const STAGES_PER_PRIZE = 20;
const CANDIDATES = 8;
/** The client starts a matched team after eleven seconds. */
const STARTS_WITHIN_MS = 30_000;

const byKind = <State>(create: () => State) => Object.fromEntries(TEAM_KINDS.map((kind) => [kind, create()]));
const today = daily(() => byKind(() => ({ used: 0, bought: 0 })));
const state = slice(() => ({
  best: byKind(() => ({ MaxStage: 0, MinRound: 0 })),
  partners: [] as Person[],
  run: undefined as Run | undefined,
}));

function tell(player: Player): void {
  const Items = TEAM_KINDS.map((InstanceType) => {
    const { used, bought } = today(player)[InstanceType];
    return { InstanceType, Times: used - bought, BuyTimes: bought, ...state(player).best[InstanceType] };
  });
  player.send(ProtoId.S2CTeamInstanceData_ID, { Items });
}

function openRow(player: Player, kind: number): Kind | undefined {
  const tab = TEAM_TABS.find((each) => each.kind === kind);
  return tab && isOpen(player, tab.opensWith) ? tables.Cfg_Instance_Team_Cfg_Data[kind] : undefined;
}

function refusal(player: Player, row: Kind | undefined): number {
  if (!row) return TAG.closed;
  return termsOf(player, row.NewBuyTimes, today(player)[row.InstanceType]).left > 0 ? TAG.done : TAG.noTimes;
}

function useChallenge(player: Player, row: Kind): void {
  today(player)[row.InstanceType].used++;
  count(player, DungeonCounter.teamRuns);
}

const prizeOf = (row: Kind, stages: number) =>
  stages ? amountsOf(row.ShowPrize).map(({ IId, N }) => ({ IId, N: Math.ceil((N * stages) / STAGES_PER_PRIZE) })) : [];

function decideRun(player: Player, row: Kind): Run {
  const run: Run = { row, unsent: [], lastIdx: 0, cleared: 0, rounds: 0 };
  const allies = sideBySide(player, state(player).partners);
  const hardness = 2 * (1 + TEAM_KINDS.indexOf(row.InstanceType));
  for (let Stage = 1; run.cleared < row.MaxLevel; ) {
    const might = hardness * GROWTH_PER_STAGE ** Stage;
    const helper = monster(MONSTER_IDS[Stage % MONSTER_IDS.length], might / 2);
    const enemies = [monster(BOSS_IDS[Stage % BOSS_IDS.length], might), helper, helper];
    const { report, won } = decideFight(player, { kind: row.InstanceType, allies, enemies });
    run.unsent.push({ Stage, Report: report });
    if (!won) break;
    const rounds = Math.max(1, ...report.S.map(({ R }) => R));
    const skipped = str2Array(row.Jump).find(({ a }) => rounds <= a)?.b ?? 0;
    const next = Math.min(Stage + 1 + skipped, row.MaxLevel);
    run.cleared = Math.max(Stage, next - 1);
    run.rounds += rounds;
    Stage = next;
  }
  return run;
}

function settle(player: Player): void {
  const { run, best } = state(player);
  if (!run) return;
  state(player).run = undefined;
  const { row, cleared, rounds, lastIdx } = run;
  const { MaxStage, MinRound } = best[row.InstanceType];
  if (cleared > MaxStage || (cleared === MaxStage && rounds < MinRound))
    best[row.InstanceType] = { MaxStage: cleared, MinRound: rounds };
  const result = { Type: cleared ? Outcome.win : Outcome.loss, FBType: row.InstanceType, Idx: lastIdx };
  reportPrize(player, result, prizeOf(row, cleared));
  tell(player);
}

function sendNext(player: Player, InstanceType: number, request: ChainRequest): void {
  const { run } = state(player);
  const next = request === ChainRequest.next ? run?.unsent.shift() : undefined;
  if (run && next) run.lastIdx = next.Report.Idx;
  if (next || request === ChainRequest.stop) handOut(player, next?.Report);
  player.send(ProtoId.S2CTeamInstanceGetReport_ID, { InstanceType, ...next });
  if (!next) settle(player);
}

/** Another fight closes the panel of a matched team. Under hosting nobody would open it again. */
function matchAnewUnlessStarted(player: Player): void {
  const { partners } = state(player);
  player.after(STARTS_WITHIN_MS, () => {
    if (hostedNow(player) === DungeonFn.team && state(player).partners === partners) repeatHosted(player);
  });
}

/** The team instance: two of the cast are matched with the player, and fight stage after stage until they lose. */
export default feature({
  client: 's/m/fuBen',
  hostedRuns: {
    [DungeonFn.team]: (player) =>
      TEAM_KINDS.flatMap((kind) => {
        const row = openRow(player, kind);
        return row ? Array(termsOf(player, row.NewBuyTimes, today(player)[kind]).left).fill([kind]) : [];
      }),
  },
  onLogin: tell,
  onNewDay: tell,
  onLeave: settle,
  rankings: rowsOf(tables.Cfg_Instance_Team_Cfg_Data).map(({ InstanceType, RankAttr, MaxLevel }, at) => ({
    param: RankAttr,
    contest(player) {
      const { MaxStage, MinRound } = state(player).best[InstanceType];
      const detail = ({ UserId }: { UserId: number }) =>
        UserId === attrs(player).UserId ? MinRound : 20 + (UserId % 17);
      return { own: MaxStage, others: MaxLevel - 8 * at, detail };
    },
  })),
  answers: {
    C2STeamInstanceMatching(player, { InstanceType }, respond) {
      const Tag = refusal(player, openRow(player, InstanceType));
      const partners = Tag
        ? []
        : drawApart(luck(player, 'partners'), matchesFor(attrs(player).FightValue, CANDIDATES), 2);
      state(player).partners = partners;
      respond({
        Tag,
        InstanceType,
        Players: [attrs(player), ...partners].map(memberRecord),
      });
      if (!Tag) matchAnewUnlessStarted(player);
    },
    C2STeamInstanceStartFight(player, { InstanceType }, respond) {
      settle(player);
      const row = openRow(player, InstanceType);
      const Tag = refusal(player, row) || (state(player).partners.length ? TAG.done : TAG.failed);
      respond({ Tag });
      if (!row || Tag) return;
      useChallenge(player, row);
      Object.assign(state(player), { run: decideRun(player, row), partners: [] });
      sendNext(player, InstanceType, ChainRequest.next);
    },
    C2STeamInstanceGetReport: (player, { InstanceType, Index }) => sendNext(player, InstanceType, Index),
    C2STeamInstanceBuyTimes(player, { InstanceType }, respond) {
      const row = attrs(player).VipLevel ? openRow(player, InstanceType) : undefined;
      const Tag = row ? buyAttempt(player, row.NewBuyTimes, today(player)[InstanceType]) : TAG.closed;
      tell(player);
      respond({ Tag });
    },
    C2STeamInstanceSweep(player, { InstanceType }, respond) {
      const row = openRow(player, InstanceType);
      const stages = state(player).best[InstanceType]?.MaxStage ?? 0;
      const maySweep = row && gtSVIP(attrs(player).VipLevel) >= row.SweepSVip && stages >= row.SweepLevel;
      const Tag = maySweep ? refusal(player, row) : TAG.closed;
      const Items = row && !Tag ? prizeOf(row, stages) : [];
      if (row && !Tag) useChallenge(player, row);
      grantOrMail(player, Items);
      tell(player);
      respond({ Tag, Items });
    },
  },
});
