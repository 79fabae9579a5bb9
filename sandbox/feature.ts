import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Row } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import type { MessagesById, Replies, Sent } from '#types/proto';
import type { ActivityEntry } from './activity/activity';
import type { Player } from './core/Player';
import type { TimedActivity } from './features/actCommon';
import type { Reporter } from './features/attrReport';
import type { Held } from './features/bag';
import type { Deed } from './features/domain/deeds';
import type { SeasonPhase } from './features/domain/season';
import type { Fight, Outcome } from './features/fight';
import type { Hunt } from './features/huntDraws';
import type { SampleMap } from './features/map';
import type { EquipmentRules } from './features/partnerEquip';
import type { Ranking } from './features/rank';
import type { Share } from './features/strength';
import type { TaskList } from './features/task';
import type { EntrustRules } from './features/team/commissions';
import type { TeamRules } from './features/team/teams';
import type { Combatant, Learnt, Strength } from './fight/Combatant';
import type { ScenePlan } from './scene/plan';
import type { Amount, Goods } from './services/amounts';
import type { Claims } from './services/claims';
import type { Moment, Timetable } from './services/timetable';

export type { Player } from './core/Player';

/** One function for each request that a feature answers, under the request's name. `respond` sends the reply of that name. */
export type Answers = {
  [Member in keyof MessagesById as Member extends `${infer Name}_ID` ? Name : never]?: (
    player: Player,
    request: MessagesById[Member],
    respond: (reply: Member extends keyof Replies ? Sent<Replies[Member]> : never) => void,
  ) => void;
};

export interface WebRequest {
  /** The query and the form or JSON body, in one record. */
  fields: Record<string, string>;
  /** The player's game-server addresses, plain and secure, joined by "|". */
  socketAddresses: string;
  request: FastifyRequest;
  reply: FastifyReply;
}

export type Query = Record<string, string | number>;

/** An address that reaches a state: a link of the page `/visits`. */
export interface Visit {
  title: string;
  query: Query;
}

/** The members of a feature that take a player and nothing else. */
export type Hook =
  | 'onLogin'
  | 'onEnter'
  | 'onLeave'
  | 'onVeteran'
  | 'onNewDay'
  | 'onNewWeek'
  | 'onVip'
  | 'beforeRequest'
  | 'afterChange';

/** The members of a feature that go by ids: `World.rules` reads those of all features. */
export type ById =
  | 'gauges'
  | 'hosted'
  | 'hostedRuns'
  | 'hostedFrom'
  | 'equipment'
  | 'partners'
  | 'attrReports'
  | 'teams'
  | 'entrusted'
  | 'timedActivities'
  | 'firstPrizes'
  | 'goodsConditions'
  | 'hunts';

export interface Feature {
  /** The client's folder for what the file is about; none for a service that many share. `/features` is made of it. */
  client?: string;
  answers?: Answers;
  /** Endpoints of the web service and the platform host by path, for GET and POST. A returned record goes out as JSON. */
  web?: Record<`/${string}`, (player: Player, request: WebRequest) => unknown>;
  /** The player has asked for the hosting page with this query. */
  onVisit?(player: Player, query: Record<string, string>): void;
  /** Send here what belongs to the login data. */
  onLogin?(player: Player): void;
  /** All login data is sent. */
  onEnter?(player: Player): void;
  /** The player's socket has closed. */
  onLeave?(player: Player): void;
  /** The player has come into the divine domain, or back into it: send what the feature has there. */
  onDomain?(player: Player): void;
  /** The domain's season has moved on. */
  onSeason?(player: Player, now: Moment<SeasonPhase>, before: Moment<SeasonPhase>): void;
  /** The player has done something in the domain that its tasks count. */
  onDomainDeed?(player: Player, deed: Deed, times: number): void;
  /** The domain's season closes: take what the player has earned in it and not claimed. It comes by mail. */
  seasonPrizes?(player: Player): Goods;
  /** Give here what a veteran needs for the feature's roads. Nothing is sent: the login data follow. */
  onVeteran?(player: Player): void;
  /** Beijing midnight has passed: reset and push. If the player was away, it runs at the login and nothing is sent. */
  onNewDay?(player: Player): void;
  /** Likewise for Monday, after `onNewDay`. */
  onNewWeek?(player: Player): void;
  /** The VIP level has risen, and with it what may be bought in a day: push it, for its page may be open. */
  onVip?(player: Player): void;
  /** The player has reached a function, perhaps before the first login. */
  onOpened?(player: Player, functionId: number): void;
  /** A deed has been counted for the tasks: a `CounterType`. */
  onCounted?(player: Player, counter: number, times: number): void;
  /** A cost has been paid. */
  onSpent?(player: Player, cost: readonly Amount[]): void;
  /** These have been bought in the mall. */
  onBought?(player: Player, items: readonly Held[]): void;
  /** Attributes of the role have changed. */
  onAttrs?(player: Player, changes: Partial<RoleAttrs>): void;
  /** The player has been told of a map, at every login too. */
  onMap?(player: Player, map: SampleMap): void;
  /** A tag above 0 refuses a change of map that the player asks for. */
  refusesMap?(player: Player, map: SampleMap): number;
  /** A fight has been played, of whatever feature. */
  onFightEnd?(player: Player, fight: Fight, outcome: Outcome): void;
  /** The player has joined a sect: tell what a member is told at his login. */
  onSectJoined?(player: Player): void;
  beforeRequest?(player: Player): void;
  /** A visit, a request, a payment or a turn of the clock is through: bring up to date what follows from other state. */
  afterChange?(player: Player): void;
  /** The feature's share of the role's attributes and fight value, worked out from its state. */
  strength?(player: Player): Share;
  /** The skills of the feature with which the role itself fights: `sandbox/fight/skills.ts` knows what they do. */
  skills?(player: Player): readonly Learnt[];
  /**
   * Those who fight beside the role in every team of the player. `role` has the figures of the role itself, of which many
   * companions have a share.
   */
  companions?(player: Player, role: Strength): Combatant[];
  /** By function type, whether the player has a partner of that kind who fights: he may be lined up. */
  partners?: Record<number, (player: Player) => unknown>;
  /** By function type, the rules of equipment whose requests all partners share. */
  equipment?: Record<number, EquipmentRules>;
  /** Reports of attributes, by their first key. */
  attrReports?: Record<string, Reporter>;
  /** True takes a granted item that does not belong in the bag: a companion, a skin, points. */
  takes?(player: Player, amount: Amount): boolean;
  /** Goods have become the player's. What goes by mail is earned when it is posted, not when the letter is opened. */
  onEarned?(player: Player, gains: readonly Amount[]): void;
  /** The price of one piece of an item, for automatic buying. */
  priceOf?(itemId: number): Amount | undefined;
  /** A tag, when the player may not buy this goods of the charge mall now. */
  refusesCharge?(player: Player, goods: Row<'Cfg_ChargeMall_D'>): number | undefined;
  /** Money has been paid, for this goods if any. Its `ItemString` is granted already. */
  onCharged?(player: Player, yuan: number, goods?: Row<'Cfg_ChargeMall_D'>): void;
  /** Hands over what the platform has been paid for. False when the order is not the feature's. */
  delivers?(player: Player, order: Record<string, string>): boolean;
  visits?: Visit[];
  timetables?: Timetable[];
  tasks?: TaskList[];
  /** What else can be claimed: see `prizes`. */
  claims?: Claims[];
  /** What a list of tasks owes. The world asks for it, as it may import no feature: it is there before the tables. */
  claimsOf?(list: TaskList): Claims;
  /** Its entries of the activity calendar. */
  activities?: ActivityEntry[];
  /** Calendar events whose gift is for those who `takePart` in them, and for nobody who is merely on line. */
  partIn?: number[];
  /** By activity id, those that are joined for a round. */
  timedActivities?: Record<number, TimedActivity>;
  /** By activity id, the rules of draws that the shared requests make. */
  hunts?: Record<number, Hunt>;
  /** By function id, the claim of its first prize after servers have merged. It answers a `TAG`. */
  firstPrizes?: Record<number, (player: Player) => number>;
  /** Whether a gift pack is open, by its `LimConID`. */
  goodsConditions?: Record<number, (player: Player) => boolean>;
  /** By function id, for features whose teams have rules of their own. */
  teams?: Record<number, TeamRules>;
  /** By entrust id, for features whose commissions have rules of their own. */
  entrusted?: Record<number, EntrustRules>;
  /** By counter type, what tasks measure that is a state and no deed: a level, a floor. */
  gauges?: Record<number, (player: Player) => number>;
  rankings?: Ranking[];
  /**
   * By function id, the tasks of hosting that the server does alone; the answer is what was gained, for the log. Any
   * other task is the client's, which asks for the next when it is through.
   */
  hosted?: Record<number, (player: Player, params: readonly number[]) => Goods>;
  /**
   * By function id, what a task of the client's can still play with the tries that are left, each by its parameters.
   * Hosting comes back to the task for as long as that gets less.
   */
  hostedRuns?: Record<number, (player: Player, params: number[]) => number[][]>;
  /** By function id, the second from which a task of the client's can be played. Hosting does others first, and waits a while. */
  hostedFrom?: Record<number, (player: Player, params: number[]) => number>;
  scenes?: ScenePlan[];
  /** Findings of the laws (`tools/laws`) that are meant: a part of each, and the reason. */
  meant?: Record<string, string>;
  /** A game master's commands by word: "makeitem@3@100" calls `makeitem(player, 3, 100)`. */
  commands?: Record<string, (player: Player, ...values: number[]) => unknown>;
  /** False lets the request of that name go unanswered. */
  admits?(player: Player, request: string): boolean;
  /**
   * When the feature's hooks run. `first` comes what the others read: the time, a veteran. `sum` adds up what they have, and
   * `last` comes what reads the sums. In each step they run by file name.
   */
  step?: 'first' | 'sum' | 'last';
}

/** The default export of every file in `sandbox/features`. */
export function feature(definition: Feature): Feature {
  const { activities = [], timetables = [], tasks = [], claims = [] } = definition;
  return {
    ...definition,
    timetables: [...timetables, ...activities.map(({ timetable }) => timetable)],
    tasks: [...tasks, ...activities.flatMap(({ taskList }) => taskList ?? [])],
    claims: [...claims, ...activities.flatMap((entry) => entry.claims)],
  };
}

/** A feature's share of every player's state: `const bag = slice(() => ({ coins: 0 }))`, then `bag(player).coins`. */
export function slice<State>(create: (player: Player) => State): (player: Player) => State {
  const stateOf = (player: Player) => {
    if (!player.slices.has(stateOf)) player.slices.set(stateOf, create(player));
    return player.slices.get(stateOf) as State;
  };
  return stateOf;
}
