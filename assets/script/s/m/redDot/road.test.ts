import { expect, test } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { FairyM } from '#s/m/fairy/FairyM';
import type { FairyEntry } from '#s/m/fairy/records';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { CardBadge, CardClass } from '#s/m/hdBook/ids';
import { HeroM } from '#s/m/hero/HeroM';
import { HeroBadge, HeroTab } from '#s/m/hero/ids';
import { nextStar } from '#s/m/hero/rules';
import { rarityRowOf } from '#s/m/pet/raisingBadges';
import { BeastM } from '#s/m/role/beast/BeastM';
import { beastBadge } from '#s/m/role/beast/kinds';
import { SwordBadge } from '#s/m/swordH/ids';
import { cellIds } from '#s/m/swordH/rows';
import { SwordM } from '#s/m/swordH/SwordM';
import { levelOf } from '#s/m/swordH/soulCosts';
import { forgeCost } from '#s/m/yanJia/rules';
import { YanJM } from '#s/m/yanJia/YanJM';
import { attrs, grant, itemsOf, pay, setAttrs } from '#sandbox/services';
import { type HeadlessGame, playHeadless, QUIET } from '#tests/support/headless';
import { RDM } from './RDM';
import { RId } from './RId';

/** Longer than the quiet start, and than any check. */
const SETTLING_SECONDS = 12;

async function settle(game: HeadlessGame): Promise<void> {
  await game.rest();
  await game.pass(SETTLING_SECONDS);
}

const leaves = () =>
  [...RDM.I.getDataMap().values()].filter(({ trigger, childArray }) => trigger && !childArray.length);

/** What a grown role is invited to do with its goods and money. */
const NEED_GOODS = [
  2600, 2700, 7400, 7500, 7600, 7700, 7800, 7900, 8000, 8100, 8200, 8900, 9000, 9100, 9200, 9300, 9500, 9600, 9700,
  9800, 9900, 10700, 10800, 10900, 11400, 13100, 13600, 16101, 16102, 16103, 16700, 16800, 17200, 17300, 17600, 18700,
  18800, 19000, 19200, 19600, 19700, 19900, 20000, 20400, 20501, 20502, 20503, 20504, 20505, 20506, 20507, 20508, 20509,
  20510, 20800, 21100, 21700, 24600, 27600, 28700, 29700, 30500, 31300, 31700, 31900, 32400, 34300, 34800, 34900, 35500,
  35600, 35800, 35900, 36000, 36100, 36200, 36300, 36400, 36700, 43261, 91000, 92000, 130051, 160100, 160204, 350100,
  350101, 350102, 350103, 350110, 350111, 350112, 350120, 350121, 350200, 350201, 350202, 350203, 350211, 350212,
  350220, 350300, 350301, 350302, 350303, 350311, 350312, 350320, 350400, 350401, 350402, 350403, 350420, 350514,
  350614, 350714, 350814, 350901, 350902, 350903, 350920, 350921, 350922, 421000, 421001, 421002, 425551, 425552,
  425553, 425554, 426010, 426050, 426051, 428800, 428804, 428806, 428807, 428843, 428903, 428951, 432300, 436010,
  436011, 440003, 440015, 441200, 441201, 441202, 441211, 441212, 441213, 441218, 444001, 444002, 444003, 444100,
  448050, 448311, 448312, 460002, 2011000,
];
const GROWN = {
  heroes: 1,
  kids: 1,
  mecha: 1,
  merged: 1,
  beasts: 1,
  swords: 1,
  spirit: 1,
  beast: 'awake',
  relics: 1,
  forged: 1,
};

/** A badge, and just what the step costs to which it invites a grown role. */
function steps(): [badge: number, cost: string][] {
  const star = ({ Cfg_Item, Get_Item }: FairyEntry) => FairyM.I.getStarLevelD(Cfg_Item.PetAId, Get_Item!.S + 1);
  const fairy = FairyM.I.getActPets().find(star)!;
  const beast = rowsOf(BeastM.I.BeastList).find(({ id, IsUnlock }) => IsUnlock && BeastM.I.gStarProp(id))!;
  const hero = [...HeroM.I.heroData.values()].find((each) => nextStar(Config.I, each))!;
  const soul = cellIds().flatMap((cell) => SwordM.I.soulIn(cell)?.itemData ?? [])[0];
  const [essence] = SwordM.I.getSoulLevelUpCost(soul.IId, levelOf(soul));
  const card = HdBoM.I.gtBookL(CardClass.spirits).find(({ IsMax }) => !IsMax)!;
  const pet = rowsOf(Config.I.Cfg_Pet2_D).find(({ ChipId }) => ChipId)!;
  const suits = YanJM.I.gSuitInfo().flatMap(({ SuitItemId, equipMap }) => SuitItemId.filter((_, at) => !equipMap[at]));
  const forged = suits.find((id) => YanJM.I.gSuitPDaZ(id))!;
  const grade = [...HeroM.I.heroData.values()]
    .sort((a, b) => a.GradeLev - b.GradeLev)
    .map(({ GradeLev, Lev }) => ({ row: Config.I.Cfg_HeroGrade[GradeLev + 1], Lev }))
    .find(({ row, Lev }) => row && Lev >= row.NeedLevel);
  return [
    [HeroBadge.Hero_Tab + HeroTab.grade, grade!.row!.ItemData],
    [RId.YJSuit_Btn, forgeCost(forged)],
    [RId.PETA_StarUp_Label, `${fairy.Cfg_Item.StarUpItem}:${star(fairy)!.NeedNum}`],
    [beastBadge(beast.id), `${beast.StarItemId}:${BeastM.I.gStarProp(beast.id)}`],
    [
      HeroBadge.Hero_Tab + HeroTab.star,
      `${HeroM.I.gHeroCfg(hero.Id)!.UnLockItem}:${nextStar(Config.I, hero)!.NeedNum}`,
    ],
    [SwordBadge.Sword_Slots, `${essence.id}:${essence.num}`],
    [CardBadge.Hb_Bk_Class + CardClass.spirits, `${card.UnlockItem}:${card.ItemNum}`],
    [RId.Pet_TU_Jian, `${pet.ChipId}:${rarityRowOf(pet.PetId)!.Compose_Num}`],
  ];
}

test('what opens with a level lights the same badges at once as after a new login', async () => {
  const game = await playHeadless({ level: 45 });
  const lit = () => [...RDM.I.getDataMap().values()].filter(({ isShow }) => isShow).map(({ id }) => id);
  await settle(game);
  const before = lit();
  setAttrs(game.player, { Level: 100, CurrStage: 58 });
  await settle(game);
  const opened = lit();
  expect(opened.length).toBeGreaterThan(before.length);
  await game.visit(QUIET);
  await game.inGame();
  await settle(game);
  expect(lit().filter((id) => !opened.includes(id))).toEqual([]);
});

test('a badge that asks for goods goes out with the last piece, and is lit again by just what a step costs', async () => {
  const game = await playHeadless({ veteran: 1, dressed: 1, ...GROWN });
  const lit = () => new Set(leaves().flatMap(({ id, isShow }) => (isShow ? id : [])));
  const stale = () => leaves().filter((badge) => badge.isShow !== badge.holds());
  await settle(game);
  const rich = lit();
  expect([NEED_GOODS.filter((id) => !rich.has(id)), stale()]).toEqual([[], []]);

  for (const { Pos, IId, N } of [...itemsOf(game.player)]) if (!Pos) pay(game.player, { IId, N });
  const coins = Object.keys(attrs(game.player)).filter((name) => /^Coin\d+$/.test(name));
  setAttrs(game.player, Object.fromEntries(coins.map((name) => [name, 0])));
  await settle(game);
  const poor = lit();
  expect([NEED_GOODS.filter((id) => poor.has(id)), stale()]).toEqual([[], []]);
  expect([...poor].filter((id) => !rich.has(id))).toEqual([]);

  const affordable = steps();
  expect(affordable.filter(([id]) => poor.has(id))).toEqual([]);
  for (const [, cost] of affordable) grant(game.player, cost);
  await settle(game);
  const invited = lit();
  expect(affordable.filter(([id]) => !invited.has(id))).toEqual([]);
});
