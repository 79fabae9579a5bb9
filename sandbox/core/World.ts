import { replyTo } from '#types/descriptor';
import { type MessageId, type Protocol, ProtoId } from '#types/proto';
import type { ActivityEntry } from '../activity/activity';
import type { ById, Feature, Query } from '../feature';
import type { TaskList } from '../features/task';
import { DEFAULT_PLAYER } from '../page/visit';
import type { Claims } from '../services/claims';
import { Player } from './Player';

type Answer = (player: Player, request: object) => void;
type Handler = (player: Player, request: object, respond: (reply: object) => void) => void;

const STEPS: Feature['step'][] = ['first', undefined, 'sum', 'last'];

/** Everything one sandbox knows: its features, and the players it has met. */
export class World {
  readonly features: readonly Feature[];
  /** By request name. */
  readonly answers = new Map<string, Answer>();
  readonly players = new Map<string, Player>();
  /** Of all features, because every request looks through them. */
  readonly activities: readonly ActivityEntry[];
  readonly tasks: readonly TaskList[];
  /** All that can be claimed, and ends. */
  readonly claims: readonly Claims[];
  /** By counter type. */
  readonly gauges: Partial<NonNullable<Feature['gauges']>>;

  constructor(
    readonly protocol: Protocol,
    features: readonly Feature[],
  ) {
    this.features = features.toSorted((a, b) => STEPS.indexOf(a.step) - STEPS.indexOf(b.step));
    this.activities = this.features.flatMap(({ activities = [] }) => activities);
    this.tasks = this.features.flatMap(({ tasks = [] }) => tasks);
    const ending = this.tasks.filter(({ period }) => period);
    const ofTasks = this.features.flatMap(({ claimsOf }) => (claimsOf ? ending.map(claimsOf) : []));
    this.claims = [...this.features.flatMap(({ claims = [] }) => claims), ...ofTasks];
    this.gauges = this.rules('gauges');
    const ids: Record<string, MessageId> = ProtoId;
    for (const [name, handler] of features.flatMap((feature) => Object.entries(feature.answers ?? {}))) {
      if (this.answers.has(name)) throw new Error(`two sandbox features answer ${name}`);
      const reply = ids[replyTo(`${name}_ID`)];
      this.answers.set(name, (player, request) => {
        player.answerInOrder(reply, () =>
          (handler as Handler)(player, request, (message) => player.send(reply, message)),
        );
      });
    }
  }

  /** What the features say by their ids: `rules('hunts')[actId]`. The first one has its say. */
  rules<Member extends ById>(member: Member): Partial<NonNullable<Feature[Member]>> {
    return Object.assign({}, ...this.features.map((feature) => feature[member]).reverse());
  }

  /** Applies the query of the hosting page to the player it names. Throws a RangeError for an unreadable `now`. */
  visit(query: Query): Player {
    const fields = Object.fromEntries(Object.entries(query).map(([key, value]) => [key, String(value)]));
    const player = this.player(fields.player || DEFAULT_PLAYER);
    if (fields.now) player.setNow(readTime(fields.now));
    for (const feature of this.features) feature.onVisit?.(player, fields);
    player.runHooks('afterChange');
    return player;
  }

  /** The player of that name, who exists from the first time anyone asks. */
  player(name: string): Player {
    const player = this.players.get(name) ?? new Player(this, name, this.players.size + 1);
    this.players.set(name, player);
    return player;
  }
}

/** Milliseconds since the epoch, or a date and time, which is Beijing's unless it names a zone. */
function readTime(text: string): number {
  if (/^\d+$/.test(text)) return Number(text);
  const hasZone = /Z$|T.*[+-]\d\d:\d\d$/.test(text);
  const time = Date.parse(hasZone ? text : `${text.includes('T') ? text : `${text}T00:00`}+08:00`);
  if (Number.isNaN(time)) throw new RangeError('?now= takes milliseconds or 2025-06-01T20:00 (Beijing time)');
  return time;
}
