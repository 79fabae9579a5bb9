import { feature, type Player, slice } from '#sandbox/feature';
import { secondsOf } from '#sandbox/services/days';
import { isInGame } from './role';

const LOOK_MS = 1000;

interface Appointment {
  at: number;
  act(): void;
}

const diary = slice(() => ({ waiting: [] as Appointment[], isWatched: false }));

function keep(player: Player): void {
  const own = diary(player);
  const now = secondsOf(player);
  const due = own.waiting.filter(({ at }) => at <= now);
  own.waiting = own.waiting.filter(({ at }) => at > now);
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

/** Runs `act` so many seconds from now, or at the next login if the line is cut meanwhile. `player.after` forgets it then. */
export function appoint(player: Player, seconds: number, act: () => void): void {
  diary(player).waiting.push({ at: secondsOf(player) + seconds, act });
  watch(player);
}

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
