import { daily, type Player } from '#sandbox/services';

/** For a daily allowance: the answer may be called at every login, and works the first time in each day. */
export function onceADay(work: (player: Player) => void): (player: Player) => void {
  const today = daily(() => ({ isDone: false }));
  return (player) => {
    if (today(player).isDone) return;
    today(player).isDone = true;
    work(player);
  };
}
