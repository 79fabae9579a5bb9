import { expect, test, vi } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Game } from '#m/sdk/Game';
import { numbersOf } from '#m/uts/itemTexts';
import { TOLD_ONLY } from '#s/com/item/sourceLinks';
import { ACTIVITY_ROUTE } from '#s/m/activy/kinds';
import { ShopM } from '#s/m/shop/ShopM';
import { CounterType } from '#s/m/task/TaskType';
import { calendarOf } from '#sandbox/activity/activity';
import { LAST_STAGE, prizeOf } from '#sandbox/features/stage/stages';
import { amountsOf } from '#sandbox/services/amounts';
import { ITEM, SOURCE } from '#table/items';
import { Cfg_Item as loginGifts } from '#table/loginGift';
import { PET_ITEM } from '#table/pet';
import { Cfg_Skin as portraits } from '#table/settings';
import { Cfg_StageDraw as wheel } from '#table/stage';
import { TREASURE_ITEM } from '#table/treasure';
import { playHeadless } from '#tests/support/headless';
import { ConstItem, ItemType } from './itemKinds';
import { sourcesOf } from './itemSources';

/** Nothing asks for another of these, or nothing gives them: no page takes them yet, or they stand for a look. */
const GIVEN = [
  PET_ITEM.growth,
  PET_ITEM.talent,
  ConstItem.ExpPill4,
  TREASURE_ITEM.guard,
  // The kids whom another player lacks.
  5_014_201,
  5_014_202,
  ...loginGifts.map(({ Id }) => Id),
  ...portraits.filter(({ AttrId }) => !AttrId).map(({ UnlockItem }) => UnlockItem),
];

test('every item names one to five sources that open, and the common ones really give it', async () => {
  await playHeadless({ veteran: 1 });
  const tables = Config.I;
  const items = rowsOf(tables.Cfg_Item_Data);
  const among = (goods: Parameters<typeof amountsOf>[0]) => {
    const ids = new Set(amountsOf(goods).map(({ IId }) => IId));
    return (id: number) => ids.has(id);
  };
  const inChests = items.flatMap(({ UseDropId }) => tables.Cfg_Drop_Data[UseDropId] ?? []);
  const isStagePrize = among([
    ...Array.from({ length: LAST_STAGE }, (_, at) => [0, 0.5, 0.99].map((dice) => prizeOf(at + 1, () => dice))),
    ...wheel.map(({ Prize }) => Prize),
  ]);
  const gives: Record<number, (itemId: number) => boolean> = {
    [SOURCE.shop]: (id) => ShopM.I.GetCommonShopCityGoodsbyItemId(id).length > 0,
    // Which piece of equipment drops is up to the dice.
    [SOURCE.stage]: (id) => isStagePrize(id) || tables.GetCfgItem(id)?.Type === ItemType.Equipment,
    [SOURCE.idle]: (id) => [ITEM.silver, ITEM.experience, ITEM.essence].includes(id),
    [SOURCE.task]: among(rowsOf(tables.Cfg_LinkTask_Data).map(({ Prize }) => Prize)),
    [SOURCE.chests]: (id) => inChests.some(({ DropItemId }) => DropItemId === id),
  };
  const opens = (functionId: number) =>
    TOLD_ONLY.includes(functionId) || (Link.I.serves(functionId) && OpenLmtM.isOpen(functionId));

  const faults = items.flatMap(({ Id, Name, FromID }) => {
    const sources = numbersOf(FromID).map((id) => tables.Cfg_ItemSource_Data[id]);
    const least = GIVEN.includes(Id) ? 0 : 1;
    if (sources.length < least || sources.length > 5) return `${Id} ${Name}: ${sources.length} sources`;
    return sources.flatMap((source) => {
      if (!source || !opens(source.FuncId)) return `${Id} ${Name}: ${source?.Desc ?? FromID} opens nothing`;
      return gives[source.Id]?.(Id) === false ? `${Id} ${Name}: ${source.Desc} does not give it` : [];
    });
  });
  expect(faults).toEqual([]);
});

test('what opens an activity names a planned one, and the tasks of activities lead to windows', async () => {
  const game = await playHeadless();
  const plans = calendarOf(game.player).map(({ plan }) => plan);
  const ids = new Set(plans.map(({ ActId }) => ActId));
  const lost = rowsOf(Config.I.Cfg_Client_Func_Data).filter(
    ({ UI, Param1 }) => UI === ACTIVITY_ROUTE && !ids.has(Param1),
  );
  expect(lost.map(({ Name }) => Name)).toEqual([]);
  const tasks = plans.flatMap(({ tasks: list = [] }) => list);
  expect(tasks.length).toBeGreaterThan(0);
  expect(tasks.filter(({ ClientFuncId }) => ClientFuncId && !Link.I.serves(ClientFuncId))).toEqual([]);
});

test('no task of an activity asks for more than a role can do', async () => {
  const game = await playHeadless();
  const top = Math.max(...rowsOf(Config.I.Cfg_RoleLevel_Data).map(({ Level }) => Level));
  const beyond = calendarOf(game.player).flatMap(({ plan: { tasks = [], from = '1', until = '' } }) => {
    const days = Number.parseInt(until, 10) - Number.parseInt(from, 10) + 1 || Number.POSITIVE_INFINITY;
    const most: Record<number, number> = { [CounterType.Level]: top, [CounterType.LoginDays]: days };
    return tasks.filter(({ CounterType: counter, Target }) => Target > most[counter]);
  });
  expect(beyond).toEqual([]);
});

test('a source that takes money is offered only where payments are open', async () => {
  await playHeadless({ veteran: 1 });
  const sources = () => sourcesOf(`${SOURCE.recharge}|${SOURCE.shop}`).map(({ Id }) => Id);
  expect(sources()).toEqual([SOURCE.recharge, SOURCE.shop]);
  vi.spyOn(Game.I, 'paymentsAreOff', 'get').mockReturnValue(true);
  expect(sources()).toEqual([SOURCE.shop]);
});
