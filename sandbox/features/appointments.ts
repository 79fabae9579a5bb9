import { feature, type Player, slice } from '#sandbox/feature';
import { secondsOf } from '#sandbox/services/days';
import { isInGame } from './role';

const LOOK_MS = 1000;

interface Appointment {
  at: number;
  act(): void;
  /** It does not wait for a player who is away. */
  isGain: boolean;
}

const diary = slice(() => ({ waiting: [] as Appointment[], isWatched: false }));

function keep(player: Player, gainsOnly = false): void {
  const own = diary(player);
  const now = secondsOf(player);
  const isDue = ({ at, isGain }: Appointment) => at <= now && (isGain || !gainsOnly);
  const due = own.waiting.filter(isDue);
  own.waiting = own.waiting.filter((each) => !isDue(each));
  for (const { act } of due.sort((a, b) => a.at - b.at)) act();
}

/** Looks at the clock each second, because it may be set. */
function watch(player: Player): void {
  const own = diary(player);
  if (own.isWatched || !own.waiting.length) return;
  own.isWatched = true;
  player.after(LOOK_MS, () => {
    own.isWatched = false;
    if (isInGame(player)) keep(player);
    watch(player);
  });
}

function note(player: Player, seconds: number, act: () => void, isGain: boolean): void {
  // The clock knows whole seconds.
  diary(player).waiting.push({ at: secondsOf(player) + Math.ceil(seconds), act, isGain });
  watch(player);
}

/** Runs `act` so many seconds from now, or at the next login if the line is cut meanwhile. `player.after` forgets it then. */
export const appoint = (player: Player, seconds: number, act: () => void) => note(player, seconds, act, false);

/**
 * The same for what brings something. It comes at its own time also to a player who is away, and so counts for the day and
 * the round in which it was earned. Of that his client hears nothing but the login.
 */
export const appointGain = (player: Player, seconds: number, act: () => void) => note(player, seconds, act, true);

/** When the next gain comes, in seconds. */
export const nextGain = (player: Player) =>
  Math.min(...diary(player).waiting.flatMap(({ at, isGain }) => (isGain ? at : [])));

export const takeGains = (player: Player) => keep(player, true);

/** What was begun goes on although the player has left. */
export default feature({
  // After all else that a login brings, so that the client knows what an appointment changes.
  order: 100,
  beforeRequest: (player) => isInGame(player) && keep(player),
  onLeave(player) {
    diary(player).isWatched = false;
  },
  onEnter(player) {
    keep(player);
    watch(player);
  },
});
