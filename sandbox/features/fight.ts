import { seededRandom } from '#look/maps/geometry/math';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { feature, type Player, slice } from '#sandbox/feature';
import { companionInBattle } from '#sandbox/features/growth/companions';
import { formationInUse } from '#sandbox/features/growth/formations';
import { Bout, type Decision, withCompanions } from '#sandbox/fight/Bout';
import { type Combatant, fightingWith, type Strength } from '#sandbox/fight/Combatant';
import { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { luck } from '#sandbox/services/luck';
import { shownAttrs } from '#sandbox/world/cast';
import { Msg, ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { whereIs } from './map';
import { attrs } from './role';
import { strengthOf } from './strength';

export type { Combatant };

export const MOST_ROUNDS = 15;
/** A client that says nothing loses its hold on a fight this long after its playback should have ended. */
const GRACE_MS = 60_000;
const STEP_MS = 2000;

export interface Outcome extends Decision {
  report: S2CBattlefieldReport;
}

export interface Fight {
  kind: BATTLE_TYPE;
  /** The first is the boss or leader. At most ten. */
  enemies: Combatant[];
  /** The player's own team when absent. */
  allies?: Combatant[];
  mostRounds?: number;
  formations?: [own: number, enemy: number];
  /** The same seed gives the same course. */
  seed?: number;
  /** In place of the report's own message. */
  send?(outcome: Outcome): void;
  /** Runs once: when the client has played the fight, when the player leaves, or when the time is up. */
  onEnd?(outcome: Outcome): void;
}

/** What a stay on a map costs, until it is paid. */
interface Fare {
  mapId: number;
  /** The kinds of fights for which it is the price. */
  fights: readonly BATTLE_TYPE[];
  take(): number;
}

const state = slice(() => ({
  lastIdx: 0,
  open: [] as { fight: Fight; outcome: Outcome }[],
  /** The `Idx` of the report that `handOut` has sent last, until the client has played it. */
  handedOut: 0,
  fare: undefined as Fare | undefined,
}));

/** All who go along with the role, also those for whom its own fights have no seat. */
export function companionsOf(player: Player, role: Strength = fightingWith(strengthOf(player))): Combatant[] {
  return player.world.features.flatMap(({ companions }) => companions?.(player, role) ?? []);
}

/** The role with its present attributes and skills, and its companions. Where seats are short, the weakest stay out. */
export function ownTeam(player: Player): Combatant[] {
  const strength = fightingWith(strengthOf(player));
  const role = {
    ...strength,
    name: attrs(player).Nick,
    skills: player.world.features.flatMap(({ skills }) => skills?.(player) ?? []),
    kind: UNIT_TYPE.Player,
    attrs: shownAttrs(attrs(player)),
    companion: companionInBattle(player),
  };
  return withCompanions([role], companionsOf(player, strength));
}

/** The stage's fights begin by themselves behind whatever the player does, so they stand in nobody's way. */
const isAside = ({ kind }: Fight) => kind === BATTLE_TYPE.STAGE_BOSS;

/** A fight that was asked for, or one of that kind. */
export function isFighting(player: Player, kind?: BATTLE_TYPE): boolean {
  const { open, handedOut } = state(player);
  if (kind === undefined && handedOut) return true;
  return open.some(({ fight }) => (kind === undefined ? !isAside(fight) : fight.kind === kind));
}

/**
 * A door only notes what the stay behind it costs, and the first blow there takes it: whoever finds nothing to fight has
 * lost nothing. Only fights of those kinds are paid by it: from inside a scene, other features' fights can be begun too.
 * `take` answers a `TAG`; a refusal calls the fight off.
 */
export function payWithFirstBlow(player: Player, mapId: number, fights: Fare['fights'], take: Fare['take']): void {
  state(player).fare = { mapId, fights, take };
}

/** For every fight `startFight` does it. Call it before a fight that is reckoned with what the fare buys. */
export function payFare(player: Player, kind: BATTLE_TYPE): number {
  const { fare } = state(player);
  if (fare?.mapId !== whereIs(player).mapId || !fare.fights.includes(kind)) return 0;
  const tag = fare.take();
  if (!tag) state(player).fare = undefined;
  return tag;
}

/** Decides a fight and sends nothing: for a report that travels in a feature's own message. */
export function decideFight(player: Player, fight: Fight): Outcome {
  const own = state(player);
  const {
    kind,
    enemies,
    allies = ownTeam(player),
    mostRounds = MOST_ROUNDS,
    formations = formationInUse(player),
    seed,
  } = fight;
  const random = seed === undefined ? luck(player, 'fights') : seededRandom(seed);
  const decision = new Bout(allies, enemies, random).decide(mostRounds);
  const report = new Msg.S2CBattlefieldReport({
    T: kind,
    Idx: ++own.lastIdx,
    U: decision.units,
    S: decision.steps,
    Win: decision.won ? 1 : 0,
    WinUserId: decision.won ? attrs(player).UserId : 0,
    OverRoundType: decision.outOfRounds ? 1 : 0,
    M: mostRounds,
    ZhanFaIDs: formations,
    PlayerBossTotalHp: enemies.reduce((sum, enemy) => sum + Math.round(enemy.hp), 0),
  });
  return { ...decision, report };
}

/**
 * Decides a fight and sends its report. Null, and nothing is sent, while another fight of the player is open, or when he
 * cannot pay for his stay. One of the stage's gives way: the client covers it, and ends it with a message of its own.
 */
export function startFight(player: Player, fight: Fight): Outcome | null {
  const own = state(player);
  if (isFighting(player) || isFighting(player, fight.kind)) return null;
  if (payFare(player, fight.kind)) return null;
  const outcome = decideFight(player, fight);
  const { report } = outcome;
  own.open.push({ fight, outcome });
  if (fight.send) fight.send(outcome);
  else {
    player.followReply();
    player.send(ProtoId.S2CBattlefieldReport_ID, report);
  }
  closeInTime(player, report);
  return outcome;
}

const closeInTime = (player: Player, { Idx, S }: S2CBattlefieldReport) =>
  player.after(GRACE_MS + STEP_MS * S.length, () => close(player, Idx));

/**
 * A run that is decided whole goes out report by report, the next while the client plays one. The last of them holds the
 * player like a fight; without one, as after a skip, he is free.
 */
export function handOut(player: Player, report?: S2CBattlefieldReport): void {
  state(player).handedOut = report?.Idx ?? 0;
  if (report) closeInTime(player, report);
}

export function startSampleFight(player: Player, name: keyof typeof SAMPLE_FIGHTS): Outcome | null {
  return startFight(player, SAMPLE_FIGHTS[name](shownAttrs(attrs(player))));
}

/** The open fights, or only the one of that number. */
function close(player: Player, idx?: number): void {
  const own = state(player);
  const ended = own.open.filter(({ outcome }) => idx === undefined || outcome.report.Idx === idx);
  own.open = own.open.filter((each) => !ended.includes(each));
  if (idx === undefined || idx === own.handedOut) own.handedOut = 0;
  for (const { fight, outcome } of ended) {
    fight.onEnd?.(outcome);
    for (const { onFightEnd } of player.world.features) onFightEnd?.(player, fight, outcome);
  }
}

const isSample = (name: string): name is keyof typeof SAMPLE_FIGHTS => Object.hasOwn(SAMPLE_FIGHTS, name);

export default feature({
  onLeave: (player) => close(player),
  onMap(player, { MapId }) {
    if (state(player).fare?.mapId !== MapId) state(player).fare = undefined;
  },
  answers: {
    C2SEndFight: (player, { Idx }) => close(player, Idx),
    C2SNBAFinalFightEnd() {},
    C2SGMFightTools(player, { Fun, Data }, respond) {
      if (Fun === 'TestFight' && isSample(Data)) startSampleFight(player, Data);
      const loaded = Fun === 'TemplateModifyCfgLoad' && isSample(Data) ? SAMPLE_FIGHTS[Data](attrs(player)) : null;
      const team = [...(loaded?.allies ?? []), ...(loaded?.enemies ?? [])];
      const lineUp = team.map(({ name, hp, atk, def, skills }) => ({ name, hp, atk, def, skills }));
      const answer = Fun === 'TemplateModifyCfgList' ? Object.keys(SAMPLE_FIGHTS) : lineUp;
      respond({ Fun, Data: JSON.stringify(answer) });
    },
  },
});
