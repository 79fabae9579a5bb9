import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Row } from '#m/cfg/Config';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { DungeonCounter, DungeonFn } from '#s/m/fuBen/ids';
import { Outcome } from '#s/m/result/kinds';
import {
  type Amount,
  amountsOf,
  attrs,
  count,
  daily,
  feature,
  grantOrMail,
  isBagFull,
  isFighting,
  isOpen,
  levelOf,
  type Player,
  pay,
  reportPrize,
  rowsOf,
  slice,
  startFight,
  TAG,
  tables,
} from '#sandbox/services';
import { MATERIALS, NO_STARS } from '#table/dungeon';
import { MONSTER_IDS } from '#table/monsters';
import { ProtoId } from '#types/proto';
import { buyAttempt, mightAt, monster, termsOf } from './shared';

type Instance = Row<'Cfg_Instance_Material_Data'>;

const STAGE = 2;
const LEVEL = 4;
/** What a star adds to the prize and to the guardians. */
const PER_STAR = 0.2;

const growth = slice(() => MATERIALS.map(() => ({ star: 0, experience: 0 })));
const today = daily(() => MATERIALS.map(() => ({ used: 0, bought: 0 })));

const terms = (player: Player, row: Instance) => termsOf(player, row.LimitTimesId, today(player)[row.Id - 1]);

function unlocked(player: Player): Instance[] {
  const reached: Record<number, number> = { [STAGE]: attrs(player).CurrStage + 1, [LEVEL]: levelOf(player) };
  const isMet = ({ Unlock }: Instance) => str2Array(Unlock).every(({ a, b }) => reached[a] >= b);
  return isOpen(player, DungeonFn.material) ? rowsOf(tables.Cfg_Instance_Material_Data).filter(isMet) : [];
}

function tell(player: Player): void {
  const Items = unlocked(player).map((row) => {
    const { left, buysLeft, price } = terms(player, row);
    const { star, experience } = growth(player)[row.Id - 1];
    return { Id: row.Id, S: star, E: experience, L: left, LB: buysLeft, C: price.N, T: price.IId };
  });
  player.send(ProtoId.S2CInstanceMaterialInfo_ID, { Items });
}

const tellIfOpen = (player: Player) => isOpen(player, DungeonFn.material) && tell(player);

/** Uses a challenge, and answers its prize. */
function clear(player: Player, row: Instance): Amount[] {
  const state = growth(player)[row.Id - 1];
  const prize = amountsOf(row.ShowPrize).map(({ IId, N }) => ({ IId, N: Math.round(N * (1 + PER_STAR * state.star)) }));
  today(player)[row.Id - 1].used++;
  count(player, DungeonCounter.materialRuns);
  if (state.star < row.MaxStar && ++state.experience >= numbersOf(row.StartUp)[state.star]) {
    state.star = state.star + 1;
    state.experience = 0;
  }
  return prize;
}

function fightRefusal(player: Player, row: Instance | undefined): number {
  if (!row) return TAG.closed;
  if (isFighting(player)) return TAG.fighting;
  if (terms(player, row).left < 1) return TAG.noTimes;
  return isBagFull(player, row.ShowPrize) ? TAG.bagFull : TAG.done;
}

function fight(player: Player, row: Instance): void {
  const might = mightAt(MATERIALS[row.Id - 1][3]) * (1 + PER_STAR * growth(player)[row.Id - 1].star);
  const helper = monster(MONSTER_IDS[row.Id % MONSTER_IDS.length], might / 3);
  startFight(player, {
    kind: BATTLE_TYPE.FB_Material,
    enemies: [monster(row.Pic_id, might), helper, helper],
    onEnd({ won, report }) {
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx };
      reportPrize(player, result, won ? clear(player, row) : []);
      tell(player);
    },
  });
}

function buyEverywhere(player: Player): number {
  const sold = unlocked(player).filter((row) => terms(player, row).buysLeft > 0);
  const cost = sold.map((row) => terms(player, row).price);
  const tag = sold.length ? pay(player, cost) : TAG.noTimes;
  if (!tag) for (const { Id } of sold) today(player)[Id - 1].bought++;
  return tag;
}

/** The material instances. A lost fight costs no challenge; a sweep clears those that have a star. */
export default feature({
  client: 's/m/fuBen',
  onLogin: tellIfOpen,
  onNewDay: tellIfOpen,
  onVip: tellIfOpen,
  onOpened: (player, functionId) => functionId === DungeonFn.material && tell(player),
  answers: {
    C2SInstanceMaterialInfo: tell,
    C2SInstanceMaterialFight(player, { Id }, respond) {
      const row = unlocked(player).find((each) => each.Id === Id);
      const Tag = fightRefusal(player, row);
      respond({ Tag });
      if (row && !Tag) fight(player, row);
    },
    C2SInsMatePurchase(player, { Id }, respond) {
      const row = unlocked(player).find((each) => each.Id === Id);
      const buyOne = () => (row ? buyAttempt(player, row.LimitTimesId, today(player)[Id - 1]) : TAG.closed);
      respond({ Tag: Id ? buyOne() : buyEverywhere(player), FBId: Id });
    },
    C2SInstanceMaterialSweep(player, _, respond) {
      if (isFighting(player, BATTLE_TYPE.FB_Material)) {
        respond({ Tag: TAG.fighting });
        return;
      }
      const maySweep = attrs(player).VipLevel >= Number(tables.Cfg_Config_Instance_Data.OneKeySweepVip);
      const rows = maySweep ? unlocked(player).filter(({ Id }) => growth(player)[Id - 1].star > 0) : [];
      const Items = amountsOf(
        rows.flatMap((row) => Array.from({ length: terms(player, row).left }, () => clear(player, row)).flat()),
      );
      grantOrMail(player, Items);
      const refusal = maySweep && unlocked(player).some((row) => terms(player, row).left > 0) ? NO_STARS : TAG.noTimes;
      respond({ Tag: Items.length ? TAG.done : refusal, Items });
    },
  },
});
