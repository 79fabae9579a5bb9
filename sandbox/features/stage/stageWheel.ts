/*
 * Spins a wheel whose prizes come in groups, each prize of a group being won once before the next
 * group begins. The draw changes the counts at once, while the prizes wait until the client
 * reports the end of the spin, or until the player enters again.
 */
import { numbersOf } from '#m/uts/itemTexts';
import { attrs, drawApart, feature, grant, luck, type Player, setAttrs, slice } from '#sandbox/services';
import { Cfg_StageDraw, DRAWS } from '#table/stage';

/** `drawn` waits for the end of the spin, or its toasts would give the result away. */
const wheel = slice(() => ({ hasBegun: false, drawn: [] as string[] }));

const prizesOf = (group: number) => Cfg_StageDraw.filter(({ Group }) => Group === group);

function draw(player: Player): number[] {
  const { StageDrawTimes, StageDrawGroup, StageDrawGot, CurrStage } = attrs(player);
  const won = numbersOf(StageDrawGot);
  const left = prizesOf(StageDrawGroup).filter(({ Id }) => !won.includes(Id));
  // Below the stage for multiple draws it is one at a time. Above it, 3 draws with 8 prizes left
  // make 3.
  const count = Math.min(StageDrawTimes, left.length, CurrStage >= DRAWS.StageDrawTenStage ? left.length : 1);
  if (count === 0) return [];
  const drawn = drawApart(luck(player, 'stage wheel'), left, count);
  const ids = drawn.map(({ Id }) => Id);
  wheel(player).drawn.push(...drawn.map(({ Prize }) => Prize));
  setAttrs(player, { StageDrawTimes: StageDrawTimes - count, StageDrawGot: [...won, ...ids].join('|') });
  // The group is used up, so the ids won are cleared for the next one.
  if (left.length === count) {
    const next = StageDrawGroup + 1;
    setAttrs(player, { StageDrawGroup: prizesOf(next).length ? next : 0, StageDrawGot: '' });
  }
  return ids;
}

function handOut(player: Player): void {
  // Empties the list while reading it, so a repeated call grants nothing.
  const prizes = wheel(player).drawn.splice(0);
  if (prizes.length) grant(player, prizes);
}

export default feature({
  client: 's/m/stage',
  onLogin(player) {
    if (!wheel(player).hasBegun) setAttrs(player, { StageDrawGroup: 1 });
    wheel(player).hasBegun = true;
  },
  onEnter: handOut,
  answers: {
    C2SStageDraw: (player, _, respond) => respond({ Id: draw(player) }),
    C2SStageDrawEnd: handOut,
    C2SActXunBaoJump: (player) => setAttrs(player, { XunBao_Jump: attrs(player).XunBao_Jump ? 0 : 1 }),
  },
});
