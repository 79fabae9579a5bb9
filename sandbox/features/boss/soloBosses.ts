/*
 * Runs the bosses that a player fights alone, through one factory called once for the personal and
 * once for the VIP kind. A fight or a sweep first passes the shared refusal check, which stops it
 * with a tag. A won fight and a sweep then meet in the same win step, which draws the prize, uses
 * up a challenge, marks the boss as beaten and sends the list anew. The day's counts and the
 * beaten set are made inside the factory, so the two kinds do not mix.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { BossCounter, BossFn, SoloKind } from '#s/m/boss/ids';
import { soloLock } from '#s/m/boss/soloLock';
import { Outcome } from '#s/m/result/kinds';
import { monster } from '#sandbox/features/dungeon/shared';
import { creditPrizes } from '#sandbox/features/prize';
import {
  attrs,
  count,
  daily,
  feature,
  grant,
  isBagFull,
  isFighting,
  isOpen,
  type Player,
  reportPrize,
  rowsOf,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { FIGHT_VALUE_A_MIGHT } from '#table/monsters';
import { ProtoId } from '#types/proto';
import { rollPrize } from './bosses';
import { recordDrops } from './bossRecords';

function soloBosses(kind: SoloKind, fn: BossFn, fights: BATTLE_TYPE) {
  const isVip = kind === SoloKind.vip;
  const rows = () => (isVip ? tables.Cfg_Boss_Vip_Data : tables.Cfg_Boss_Personal_Data);
  const used = daily(() => new Map<number, number>());
  const beaten = slice(() => new Set<number>());
  // A row with Times 3 and one win today leaves 2. An id without a row leaves 0.
  const left = (player: Player, id: number) => (rows()[id]?.Times ?? 0) - (used(player).get(id) ?? 0);

  function tell(player: Player): void {
    const Items = rowsOf(rows()).map(({ Id }) => ({ Id, K: Number(beaten(player).has(Id)), L: left(player, Id) }));
    player.send(isVip ? ProtoId.S2CBossVipInfo_ID : ProtoId.S2CBossPersonalInfo_ID, { Items });
  }

  /** Only a win costs a challenge. */
  function win(player: Player, id: number) {
    const { ShowPrize = '', BossId = 0 } = rows()[id] ?? {};
    const gains = rollPrize(player, ShowPrize);
    used(player).set(id, (used(player).get(id) ?? 0) + 1);
    beaten(player).add(id);
    recordDrops(player, BossId, gains);
    count(player, isVip ? BossCounter.vip : BossCounter.personal);
    tell(player);
    return gains;
  }

  // The first reason that applies is the answer, and TAG.done must stay falsy, because both
  // callers go on only when the tag is.
  function refusal(player: Player, id: number): number {
    const row = rows()[id];
    if (!row) return TAG.failed;
    if (isFighting(player)) return TAG.fighting;
    if (!isOpen(player, fn) || soloLock(row, kind, attrs(player), secondsOf(player))) return TAG.closed;
    if (left(player, id) <= 0) return TAG.noTimes;
    // parseInt stops at the first character that is no digit, so this takes the number at the head
    // of the prize text as the item to find room for.
    return isBagFull(player, [{ IId: Number.parseInt(row.ShowPrize, 10), N: 1 }]) ? TAG.bagFull : TAG.done;
  }

  function fight(player: Player, id: number): number {
    const Tag = refusal(player, id);
    const { BossId = 0, FightValue: value = 0 } = rows()[id] ?? {};
    if (Tag) return Tag;
    creditPrizes(player);
    startFight(player, {
      kind: fights,
      enemies: [monster(BossId, value / FIGHT_VALUE_A_MIGHT)],
      onEnd({ won, report }) {
        const result = { Type: won ? Outcome.win : Outcome.loss, FBType: fights, Idx: report.Idx };
        // The win is booked while the arguments are built, so the list with the lower count goes
        // out before the result does.
        reportPrize(player, result, won ? win(player, id) : []);
      },
    });
    return TAG.done;
  }

  function sweep(player: Player, id: number): number {
    // The beaten check is reached only when nothing else refuses, so a boss that is closed or out
    // of challenges gives that reason first.
    const Tag = refusal(player, id) || (beaten(player).has(id) ? TAG.done : TAG.failed);
    if (!Tag) grant(player, win(player, id));
    return Tag;
  }

  return { tell, fight, sweep };
}

const personal = soloBosses(SoloKind.personal, BossFn.personal, BATTLE_TYPE.Boss_Personal);
const vip = soloBosses(SoloKind.vip, BossFn.vip, BATTLE_TYPE.Boss_Vip);

function tellBoth(player: Player): void {
  personal.tell(player);
  vip.tell(player);
}

/** Personal and VIP bosses: fought from their list, and swept once they have been beaten. */
export default feature({
  client: 's/m/boss',
  onLogin: tellBoth,
  onNewDay: tellBoth,
  answers: {
    C2SBossPersonalFight: (player, { Id }, respond) => respond({ Tag: personal.fight(player, Id) }),
    C2SBossPersonalSweep: (player, { Id }, respond) => respond({ Tag: personal.sweep(player, Id) }),
    C2SBossVipStart: (player, { Id }, respond) => respond({ Tag: vip.fight(player, Id) }),
    C2SBossVipSweep: (player, { Id }, respond) => respond({ Tag: vip.sweep(player, Id) }),
  },
});
