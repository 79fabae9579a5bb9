import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import { str2Array } from '#m/uts/itemTexts';
import {
  BONUS_COINS,
  type BonusCoin,
  DungeonCounter,
  DungeonFn,
  FULL_RUN,
  TrialKind,
  trialAttrs,
} from '#s/m/fuBen/ids';
import { afterResult } from '#sandbox/features/contests/shared';
import { payFare, payWithFirstBlow } from '#sandbox/features/fight';
import { hostedNow } from '#sandbox/features/hosting';
import { terrainOf } from '#sandbox/features/map';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { WAITS_SECONDS } from '#sandbox/features/scenes';
import {
  attrs,
  count,
  daily,
  feature,
  grant,
  isFighting,
  isOpen,
  levelOf,
  ownTeam,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { roomNear } from '#sandbox/world/places';
import { trialMapOf } from '#table/dungeon';
import { ITEM } from '#table/items';
import { MONSTER_IDS } from '#table/monsters';
import { ProtoId, type S2CInstanceSLOver, type Sent } from '#types/proto';
import { buyAttempt, mightAt, monster, showMonster, termsOf } from './shared';

interface Run {
  Id: TrialKind;
  Wave: number;
  Kills: number;
  Auto: number;
}

const KINDS = [TrialKind.experience, TrialKind.gold];
const FIGHTS = {
  [TrialKind.experience]: BATTLE_TYPE.FB_SL_JY,
  [TrialKind.gold]: BATTLE_TYPE.FB_SL_JB,
};
const COINS = Object.keys(BONUS_COINS) as BonusCoin[];
const WAVES = 6;
const PER_WAVE = FULL_RUN / WAVES;
/** How many figures a wave has. Each stands for a share of it. */
const FIGHTERS = 5;
/** Where the figures of a wave stand, in cells from the map's start. */
const SPOTS = [
  [3, -6],
  [-2, -7],
  [7, -3],
];
const AUTO_AFTER_MS = 2000;

const today = daily(() => Object.fromEntries(KINDS.map((kind) => [kind, { used: 0, bought: 0 }])));
/** `isBegun`: a blow has been struck in it, so it waits for who has left. `unread`: the result of a run that ended with the line. */
const state = slice(() => ({
  run: undefined as Run | undefined,
  isBegun: false,
  leftAt: 0,
  unread: undefined as Sent<S2CInstanceSLOver> | undefined,
}));

const setting = (name: string) => Number(tables.Cfg_Config_Instance_Data[`SLInspire${name}`]);
const limitOf = (kind: TrialKind) => tables.Cfg_Instance_SL_Data[kind]?.LimitTimesId ?? 0;
const bestOf = (player: Player, kind: TrialKind) => attrs(player)[trialAttrs(kind).best];
const bonusesOf = (player: Player, kind: TrialKind, coin: BonusCoin) => attrs(player)[trialAttrs(kind).times[coin]];
const isInside = (player: Player) => tables.Cfg_Map_Data[whereIs(player).mapId]?.InstanceType === MapType.SLFB;
const unitId = ({ Wave }: Run, spot: number) => 10 * Wave + spot;

function tell(player: Player): void {
  const Items = KINDS.map((Id) => {
    const { left, buysLeft } = termsOf(player, limitOf(Id), today(player)[Id]);
    return { Id, L: left, LB: buysLeft, Max: bestOf(player, Id) };
  });
  player.send(ProtoId.S2CInstanceSLInfo_ID, { Items });
}

const tellIfOpen = (player: Player) => isOpen(player, DungeonFn.trial) && tell(player);

function refusal(player: Player, kind: TrialKind): number {
  const row = tables.Cfg_Instance_SL_Data[kind];
  const isUnlocked = row && str2Array(row.Unlock).every(({ b }) => attrs(player).CurrStage > b);
  if (!isUnlocked || !isOpen(player, DungeonFn.trial)) return TAG.closed;
  return termsOf(player, row.LimitTimesId, today(player)[kind]).left > 0 ? TAG.done : TAG.noTimes;
}

function useChallenge(player: Player, kind: TrialKind): void {
  today(player)[kind].used++;
  count(player, DungeonCounter.trialRuns);
}

/** With its first blow a run uses a challenge, and buys the bonuses that the player wants each time. */
function begin(player: Player, kind: TrialKind): number {
  state(player).isBegun = true;
  useChallenge(player, kind);
  buyAutomatically(player, kind);
  tell(player);
  return TAG.done;
}

function payOut(player: Player, kind: TrialKind, kills: number) {
  const bands = rowsOf(tables.Cfg_Instance_SL_Level_Data).filter(({ InsType }) => InsType === kind);
  const { DropExp, DropGold } = bands.find(({ MaxLevel }) => MaxLevel >= levelOf(player)) ?? bands[bands.length - 1];
  const [IId, whole] = kind === TrialKind.gold ? [ITEM.silver, DropGold] : [ITEM.experience, DropExp];
  const items = kills ? [{ IId, N: Math.floor((kills * whole) / FULL_RUN) }] : [];
  grant(player, items);
  return items;
}

function buyBonus(player: Player, kind: TrialKind, coin: BonusCoin): number {
  const next = bonusesOf(player, kind, coin) + 1;
  if (next > setting(`${coin}Max`)) return TAG.atTop;
  // The bonuses end with the run, and its last fight goes on without new ones.
  if (isFighting(player) && state(player).run?.Wave === WAVES) return TAG.tooLate;
  const tag = pay(player, { IId: BONUS_COINS[coin], N: tables.Cfg_SLIns_Inspire_List[next]?.[coin] ?? 0 });
  if (!tag) setAttrs(player, { [trialAttrs(kind).times[coin]]: next });
  return tag;
}

function buyAutomatically(player: Player, kind: TrialKind): void {
  for (const coin of COINS) while (attrs(player)[trialAttrs(kind).auto[coin]] && !buyBonus(player, kind, coin));
}

const waveMonster = (player: Player, { Id, Wave }: Run) =>
  monster(MONSTER_IDS[(WAVES * Id + Wave) % MONSTER_IDS.length], mightAt(levelOf(player)) * 0.16 * 1.28 ** Wave);

function tellRun(player: Player, run: Run): void {
  const { Wave } = run;
  player.send(ProtoId.S2CInstanceSLRun_ID, { ...run, Waves: WAVES });
  const goOn = () => run.Auto && run.Wave === Wave && fight(player, run);
  // A team may have taken the role into another fight.
  if (run.Auto) player.after(AUTO_AFTER_MS, () => afterResult(player, goOn));
}

function showWave(player: Player, run: Run): void {
  const terrain = terrainOf(trialMapOf(run.Id));
  for (const [spot, [x, y]] of SPOTS.entries()) {
    const cell = roomNear(terrain, { x: terrain.start.x + x, y: terrain.start.y + y });
    showMonster(player, unitId(run, spot), waveMonster(player, run), cell);
  }
  tellRun(player, run);
}

function finish(player: Player): void {
  const { run, isBegun } = state(player);
  if (!run) return;
  Object.assign(state(player), { run: undefined, isBegun: false });
  // The bonuses that were bought for it stay for the next.
  if (!isBegun) return;
  const { best, times } = trialAttrs(run.Id);
  setAttrs(player, { [best]: Math.max(run.Kills, bestOf(player, run.Id)), [times.Coin3]: 0, [times.Coin4]: 0 });
  const result = { Id: run.Id, Kills: run.Kills, Items: payOut(player, run.Id, run.Kills) };
  if (player.isOnline) player.send(ProtoId.S2CInstanceSLOver_ID, result);
  else state(player).unread = result;
  tell(player);
}

function fight(player: Player, run: Run): void {
  if (state(player).run !== run || isFighting(player) || payFare(player, FIGHTS[run.Id])) return;
  const bonus = COINS.reduce((sum, coin) => sum + bonusesOf(player, run.Id, coin) * setting('Inc'), 0);
  const foe = waveMonster(player, run);
  startFight(player, {
    kind: FIGHTS[run.Id],
    allies: ownTeam(player).map((ally) => ({ ...ally, atk: ally.atk * (1 + bonus / 100) })),
    enemies: Array.from({ length: FIGHTERS }, () => foe),
    onEnd({ won, damage }) {
      if (state(player).run !== run) return;
      for (const spot of SPOTS.keys()) player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: unitId(run, spot) });
      run.Kills += won ? PER_WAVE : Math.min(PER_WAVE - 1, Math.floor((PER_WAVE * damage) / (FIGHTERS * foe.hp)));
      if (won && run.Wave < WAVES) {
        run.Wave++;
        showWave(player, run);
      } else {
        tellRun(player, run);
        finish(player);
      }
    },
  });
}

function leave(player: Player): void {
  finish(player);
  if (isInside(player)) leaveScene(player);
}

/** The trial: waves of ever stronger monsters, paid by the kill. It ends with a loss, the last wave, or leaving. */
export default feature({
  client: 's/m/fuBen',
  hostedRuns: {
    [DungeonFn.trial]: (player) =>
      KINDS.filter((kind) => !refusal(player, kind)).flatMap((kind) =>
        Array(termsOf(player, limitOf(kind), today(player)[kind]).left).fill([kind]),
      ),
  },
  onLogin: tellIfOpen,
  onNewDay: tellIfOpen,
  onVip: tellIfOpen,
  onOpened: (player, functionId) => functionId === DungeonFn.trial && tell(player),
  // A dropped line ends no run, only the fight: nobody comes back to a ground on which nothing is left to do.
  onLeave(player) {
    state(player).leftAt = secondsOf(player);
    if (!state(player).run && isInside(player)) leaveScene(player);
  },
  onEnter(player) {
    const { run, isBegun, leftAt, unread } = state(player);
    const isAwaited = isBegun || secondsOf(player) - leftAt < WAITS_SECONDS;
    if (run && !isAwaited) leave(player);
    else if (run && isInside(player)) showWave(player, run);
    if (unread) player.send(ProtoId.S2CInstanceSLOver_ID, unread);
    state(player).unread = undefined;
  },
  afterChange: (player) => isInside(player) || finish(player),
  answers: {
    C2SInstanceSLInfo: tell,
    C2SEnterSLFB(player, { Id }, respond) {
      const hindrance = isFighting(player) ? TAG.fighting : TAG.done;
      const Tag = state(player).run ? TAG.failed : refusal(player, Id) || hindrance;
      respond({ Tag });
      if (Tag) return;
      const run: Run = { Id, Wave: 1, Kills: 0, Auto: Number(hostedNow(player) === DungeonFn.trial) };
      enterScene(player, trialMapOf(Id));
      state(player).run = run;
      payWithFirstBlow(player, trialMapOf(Id), [FIGHTS[run.Id]], () => begin(player, Id));
      showWave(player, run);
    },
    C2SLeaveSLFB(player, _, respond) {
      leave(player);
      respond({ Tag: TAG.done });
    },
    C2SInstanceSLFight(player) {
      const { run } = state(player);
      if (run) fight(player, run);
    },
    C2SInstanceSLAutoFight(player, { Auto }) {
      const { run } = state(player);
      if (run) tellRun(player, Object.assign(run, { Auto }));
    },
    C2SInstanceSLSweep(player, { Id }, respond) {
      const maySweep = attrs(player).VipLevel >= setting('Vip') && bestOf(player, Id) > 0;
      const Tag = maySweep ? refusal(player, Id) : TAG.closed;
      if (!Tag) useChallenge(player, Id);
      const Items = Tag ? [] : payOut(player, Id, bestOf(player, Id));
      tell(player);
      respond({ Tag, Items });
    },
    C2SInsSLPurchase(player, { Id }, respond) {
      const Tag = KINDS.includes(Id) ? buyAttempt(player, limitOf(Id), today(player)[Id]) : TAG.failed;
      tell(player);
      respond({ Tag, FBId: Id });
    },
    C2SInsSLInspire(player, request, respond) {
      const { Id } = request;
      let Tag: number = state(player).run?.Id === Id ? TAG.done : TAG.failed;
      for (const coin of Tag ? [] : COINS) {
        setAttrs(player, { [trialAttrs(Id).auto[coin]]: request[`${coin}Auto`] });
        if (request[`Is${coin}`] && !request[`${coin}Auto`]) Tag ||= buyBonus(player, Id, coin);
      }
      if (!Tag) buyAutomatically(player, Id);
      const [Coin3Times, Coin4Times] = COINS.map((coin) => bonusesOf(player, Id, coin));
      respond({ Tag, Coin3Times, Coin4Times });
    },
  },
});
