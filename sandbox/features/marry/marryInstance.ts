import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { WedAnswer } from '#s/m/marry/ids';
import { Outcome } from '#s/m/result/kinds';
import { afterResult } from '#sandbox/features/contests/shared';
import { monster } from '#sandbox/features/dungeon/shared';
import { decideFight, handOut } from '#sandbox/features/fight';
import { sideBySide } from '#sandbox/features/team/teams';
import {
  amountsOf,
  feature,
  grantOrMail,
  isFighting,
  isInGame,
  type Player,
  reportPrize,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { WED_DEED, WED_TAG } from '#table/marry';
import { ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { asCouple, countDeed, couple, isMarried, partnerOf, partnerSoon, tellState, today } from './couple';

/** A run is decided whole when it starts, so that a skip changes nothing. */
interface Run {
  unsent: { Index: number; Report: S2CBattlefieldReport }[];
  lastIdx: number;
  cleared: number;
}

const FIRST_MIGHT = 4;
const GROWTH_PER_STAGE = 1.25;
const INVITES_AFTER = { visit: 8, sweep: 20 };

const state = slice(() => ({
  run: undefined as Run | undefined,
  inviter: null as 'player' | 'partner' | null,
  invitesAtLogin: false,
}));

const prizeOf = (stage: number) => amountsOf(tables.Cfg_WeddingInstance_Data[stage - 1]?.Prize ?? []);

type Day = ReturnType<typeof today>;

function refusal(player: Player, day = today(player)): number {
  if (!isMarried(player)) return WED_TAG.single;
  return day.runs < tables.Cfg_Config_Wedding.InsTimes ? TAG.done : TAG.noTimes;
}

function useRun(player: Player, day = today(player)): void {
  day.runs++;
  countDeed(player, WED_DEED.runs);
  tellState(player);
}

function decideRun(player: Player): Run {
  const run: Run = { unsent: [], lastIdx: 0, cleared: 0 };
  const stages = tables.Cfg_WeddingInstance_Data;
  const allies = sideBySide(player, [partnerOf(player)]);
  for (let Index = 1; run.cleared < stages.length; ) {
    const enemies = [monster(stages[Index - 1].MonsterId, FIRST_MIGHT * GROWTH_PER_STAGE ** Index)];
    const { report, won } = decideFight(player, { kind: BATTLE_TYPE.Marry_FB, allies, enemies });
    run.unsent.push({ Index, Report: report });
    if (!won) break;
    const rounds = Math.max(1, ...report.S.map(({ R }) => R));
    const skipped = tables.Cfg_WeddingInsJump_Data.find(({ Round }) => rounds <= Round)?.Jump ?? 0;
    const next = Math.min(Index + 1 + skipped, stages.length);
    run.cleared = Math.max(Index, next - 1);
    Index = next;
  }
  return run;
}

function settle(player: Player): void {
  const { run } = state(player);
  if (!run) return;
  state(player).run = undefined;
  couple(player).bestStage = Math.max(couple(player).bestStage, run.cleared);
  const result = { Type: run.cleared ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.Marry_FB, Idx: run.lastIdx };
  reportPrize(player, result, prizeOf(run.cleared));
  tellState(player);
}

function sendNext(player: Player, stops = false): void {
  const { run } = state(player);
  const next = stops ? undefined : run?.unsent.shift();
  if (run && next) run.lastIdx = next.Report.Idx;
  if (next || stops) handOut(player, next?.Report);
  player.send(ProtoId.S2CWeddingInsReport_ID, { ...next });
  if (!next) settle(player);
}

const mayRun = (player: Player, day?: Day) => isInGame(player) && !refusal(player, day) && !state(player).run;

/** Both have agreed. A fight that has begun meanwhile is fought to its end first; the run is still one of the day of the invitation. */
function start(player: Player, day: Day): void {
  afterResult(player, () => {
    if (!mayRun(player, day)) return;
    useRun(player, day);
    state(player).run = decideRun(player);
    sendNext(player);
  });
}

function invitePartner(player: Player): number {
  const own = state(player);
  const refused = refusal(player) || (couple(player).isPartnerOnline ? TAG.done : WED_TAG.offline);
  if (refused || own.inviter === 'player') return refused || WED_TAG.waiting;
  own.inviter = 'player';
  const day = today(player);
  partnerSoon(player, () => {
    own.inviter = null;
    const comes = mayRun(player, day);
    player.send(ProtoId.S2CWeddingInsInviteAck_ID, { Answer: comes ? WedAnswer.yes : WedAnswer.no });
    if (comes) start(player, day);
  });
  return TAG.done;
}

function partnerInvites(player: Player, seconds: number): void {
  const invite = () => {
    // An earlier invitation may have come where nobody could see it.
    const isAsked = state(player).inviter === 'player';
    if (!mayRun(player) || isFighting(player) || !couple(player).isPartnerOnline || isAsked) return;
    state(player).inviter = 'partner';
    player.send(ProtoId.S2CWeddingInsInvite_ID, { Nick: partnerOf(player).Nick });
  };
  partnerSoon(player, invite, seconds);
}

/** The couple's instance: one invites, and both fight stage after stage until they lose. */
export default feature({
  client: 's/m/marry',
  visits: [{ title: 'Marriage: the partner invites', query: { veteran: 1, marry: 'bound', partner: 'invites' } }],
  onVisit(player, { partner }) {
    state(player).invitesAtLogin = partner === 'invites';
  },
  onEnter(player) {
    state(player).inviter = null;
    if (state(player).invitesAtLogin) partnerInvites(player, INVITES_AFTER.visit);
  },
  afterChange(player) {
    if (!isMarried(player)) state(player).inviter = null;
  },
  onLeave: settle,
  answers: {
    C2SWeddingInsInvite: (player) => asCouple(player, () => invitePartner(player)),
    C2SWeddingInsInviteAck: (player, { Answer }) =>
      asCouple(player, () => {
        const own = state(player);
        if (own.inviter !== 'partner') return TAG.failed;
        own.inviter = null;
        if (Answer !== WedAnswer.yes) return TAG.done;
        if (!mayRun(player)) return refusal(player) || TAG.failed;
        start(player, today(player));
        return TAG.done;
      }),
    C2SWeddingInsReport: (player, { Stop }) => sendNext(player, Stop > 0),
    C2SOneKeyWeddingIns(player, _, respond) {
      const { bestStage } = couple(player);
      const Tag = refusal(player) || (bestStage ? TAG.done : WED_TAG.noRecord);
      const Items = Tag ? [] : prizeOf(bestStage);
      if (!Tag) {
        useRun(player);
        grantOrMail(player, Items);
        // Left out once, the partner wants the day's next run.
        partnerInvites(player, INVITES_AFTER.sweep);
      }
      respond({ Tag, Items });
    },
  },
});
