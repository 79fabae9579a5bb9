import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { BagM, ConstItem } from '#s/m/bag/BagM';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { forgedParts, tellParts } from '#sandbox/features/forge/parts';
import { raiseLevel } from '#sandbox/features/level';
import { countOf, grant, pay } from '#sandbox/services';
import { FORGE_ITEM, gemId, risenId, runeId, soulStone } from '#table/eqpDev';
import { playHeadless } from '#tests/support/headless';
import { Msg } from '#types/proto';
import { gemTypeBadge, tabBadge } from './badges';
import { EqDevM } from './EqDevM';
import { FORGE_TABS, ForgeTab, TOP_GEM_LEVEL } from './kinds';
import { EqpDev } from './v/EqpDev';

/** From the lobby to a tab, dragging the tab bar as far as it takes. */
async function enter(tab: ForgeTab, query: Record<string, number> = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_Forge');
  for (let shown = 3; shown < tab; shown += 2) await game.drag(`tabs/view/content/${shown - 1}`, -300, 0);
  await game.tap({ text: FORGE_TABS[tab].name, within: 'tabs' });
  const held = (itemId: number) => countOf(game.player, itemId);
  const keepOnly = (IId: number, left: number) => pay(game.player, { IId, N: held(IId) - left });
  return { game, held, keepOnly, weapon: forgedParts(game.player)[0], power: RoleM.I.d.FightValue };
}

test('strengthening: one part, then all as far as the stones go; the master rises and the badge goes out', async () => {
  const { game, held, keepOnly, power } = await enter(ForgeTab.strengthen);
  keepOnly(ConstItem.StroneStone, 150);
  await game.until(
    'the badge is lit',
    () => RDM.I.isRed(tabBadge(ForgeTab.strengthen)) && RDM.I.isRed(RId.Equip_Forge_Btn),
  );
  await game.tap('strengthen');
  await game.see({ text: '强化 +1' });
  expect([held(ConstItem.StroneStone), RoleM.I.d.FightValue > power]).toEqual([149, true]);

  await game.tap('oneKey');
  await game.see({ text: '强化大师 Lv.1' });
  expect([held(ConstItem.StroneStone), forgedParts(game.player).map(({ Level }) => Level)]).toEqual([
    0,
    Array(10).fill(5),
  ]);
  await game.until('the badge is out', () => !RDM.I.isRed(tabBadge(ForgeTab.strengthen)));
  await game.tap('centerItem');
  await game.see({ text: '强化+5' });
});

test('washing: free, then with a lock, a charm and jade, each at its price; then the advance', async () => {
  const { game, held, weapon } = await enter(ForgeTab.wash);
  const purse = () => [ConstItem.XiLianShi, ConstItem.Coin4, ConstItem.XiLianFu2, ConstItem.Coin3].map(held);
  const washCosts = async () => {
    const before = purse();
    await game.tap('wash');
    if (game.shows('RfnCfm')) await game.tap('confirm');
    return purse().map((left, at) => before[at] - left);
  };
  expect(await washCosts()).toEqual([0, 0, 0, 0]);
  await game.see({ text: '今日免费次数：2/3' });

  const kept = { ...weapon.WashAttrs[1] };
  await game.tap('row2/lock');
  expect(await washCosts()).toEqual([5, 10, 0, 0]);
  await game.tap('jade');
  expect(await washCosts()).toEqual([5, 10, 0, 50]);
  await game.tap('charm');
  await game.tap('confirm');
  await game.tap('charm2');
  expect(await washCosts()).toEqual([5, 10, 1, 0]);
  expect([weapon.WashAttrs[0].q >= 4, weapon.WashAttrs[1]]).toEqual([true, kept]);

  // The charm promises one good row, so locking those and washing on must end in an advance.
  await game.tap('row2/lock');
  const locked = new Set<number>();
  while (!EqDevM.I.wash.canRfnLvUp(1)) {
    for (const [at, { q }] of weapon.WashAttrs.entries()) {
      if (q >= 3 && !locked.has(at)) await game.tap(`row${at + 1}/lock`);
      if (q >= 3) locked.add(at);
    }
    await washCosts();
  }
  await game.tap({ text: '进 阶' });
  await game.see({ text: '2阶', within: 'BatXiL' });
  expect(EqDevM.I.wash.canRfnLvUp(1)).toBe(false);

  game.player.setNow(game.player.now() + 86_400_000);
  await game.until('the free washes are back', () => EqDevM.I.wash.freeWashes() === 3, 90);
});

test('refining: a run goes through failures to its target and stops there; a shortage stops it too, unless it may buy', async () => {
  const { game, held, keepOnly, weapon, power } = await enter(ForgeTab.refine);
  await game.tap('suit');
  await game.see({ text: '全身10件装备全部达到1层时激活' });
  await game.tap('useLuck');
  await game.tap('refine');
  expect([weapon.SteelLevel, held(ConstItem.LianQiJingHua), RoleM.I.d.FightValue > power]).toEqual([1, 997, true]);
  expect(held(ConstItem.LianQiLucky), 'a charm where success is certain anyway').toBe(999);
  await game.tap('useLuck');
  await game.see({ text: '目标5层' });
  await game.tap('auto');
  await game.see({ text: '目标10层' });
  await game.pass(2);
  expect(weapon.SteelLevel).toBe(5);

  await game.tap('useLuck');
  await game.see({ text: '70%' });
  await game.tap('auto');
  await game.see({ text: '炼器失败' }, 40);
  keepOnly(ConstItem.LianQiJingHua, 0);
  await game.see({ text: '自动炼器' });
  expect(weapon.SteelLevel).toBeLessThan(10);

  const ingots = held(ConstItem.Coin4);
  await game.tap('autoBuy');
  await game.tap({ text: '确定', within: 'topUI' });
  await game.tap('auto');
  await game.see({ text: '目标15层' }, 60);
  expect(held(ConstItem.Coin4)).toBeLessThan(ingots);
});

test('the refining suit has its tip, and a composed rune makes a tier certain', async () => {
  const { game, held, weapon } = await enter(ForgeTab.refine, { forged: 1 });
  await game.tap('runes');
  await game.tap({ text: '4级神符' });
  await game.tap('GodRne/combine');
  await game.see({ text: '进行神符合成' });
  await game.tap('confirm');
  await game.see('Reward1');
  expect([held(runeId(3)), held(runeId(4))]).toEqual([0, 2]);

  await game.visit({});
  await game.inGame();
  grant(game.player, { IId: runeId(5), N: 1 });
  await game.tap('btn_Forge');
  await game.tap({ text: '炼器', within: 'tabs' });
  await game.tap('useRune');
  await game.see({ text: '100%' });
  await game.tap('refine');
  expect([weapon.SteelLevel, held(runeId(5))]).toEqual([14, 0]);
  await game.tap('suit');
  await game.see('SteelTips');
});

test('gems: inlaid, replaced by a combined one which gives the old one back, and raised in the socket', async () => {
  const { game, held, keepOnly, weapon } = await enter(ForgeTab.inlay);
  const first = gemId(2, 1);
  const second = gemId(2, 2);
  keepOnly(first, 8);
  keepOnly(second, 0);
  await game.pass(2);
  const invites = () => [EqDevM.I.gems.gemCombines(2, 1) > 0, RDM.I.isRed(gemTypeBadge(2))];
  expect(invites(), 'while a socket is empty').toEqual([true, false]);
  await game.tap('inlay');
  expect([weapon.Stones, held(first)]).toEqual([Array(5).fill(first), 3]);

  await game.tap('toCombining');
  await game.tap('root2');
  await game.tap({ text: '2级红宝石', within: 'EqpStnCmb' });
  await game.tap('EqpStnCmb/combine');
  await game.drag('tabs/view/content/5', 200, 0);
  await game.tap({ text: '镶嵌', within: 'tabs' });
  await game.tap('inlay');
  await game.see({ text: '2级红宝石: 攻击+56' });
  expect([held(first), held(second)]).toEqual([1, 0]);

  grant(game.player, { IId: first, N: 1 });
  await game.tap('raiseGem');
  expect([weapon.Stones.filter((gem) => gem === second).length, held(first)]).toEqual([2, 0]);

  weapon.Stones.fill(gemId(2, TOP_GEM_LEVEL));
  tellParts(game.player, [weapon]);
  await game.tap('inlay');
  await game.see({ text: '此部位宝石已满级' });
});

test('souls: two parts make a suit; changing one soul gives its stones back and breaks the suit', async () => {
  const { game, held } = await enter(ForgeTab.soul);
  await game.tap('btnZh');
  await game.tap('EqpCSl/equip_2');
  await game.tap('btnZh');
  await game.tap('zhIcon');
  await game.see({ text: '已激活' });
  await game.tap('btn_close');
  await game.tap('souls/1');
  await game.see({ text: '凡魂石全部返还' });
  await game.tap('btnZh');
  expect([held(soulStone(1)), held(soulStone(2)), EqDevM.I.souls.getSuitInfoByMid(1)]).toEqual([997, 997, []]);

  await game.tap('WinFrm/btn_back');
  EqpDev.Show(ForgeTab.soul, 0, 2);
  await game.see('souls/1/on');
  await game.tap('souls/0');
  await game.see({ text: '灵魂石全部返还' });
});

test('the divine forge leads to gilding, then rises by levels and a grade, and all of it outlasts a new login', async () => {
  const { game, held, power } = await enter(ForgeTab.divine);
  await game.tap('EqpSDuan/equip_3');
  await game.tap('btnGoToDj');
  await game.tap('btnDj');
  expect(BagM.I.isQualityJin(3, EqDevM.I.wornOn(3)!.itemData)).toBe(true);
  await game.tap('btnDj');
  await game.tap({ text: '神锻', within: 'tabs' });
  for (let level = 1; level <= 10; level++) await game.tap('btn_uplv');
  await game.see({ text: '神锻装备提升到1阶,可继续升级' });
  await game.tap('steps/1');
  await game.tap('btn_uplv');
  await game.see({ text: '神锻装备提升到神锻1阶10级,可继续升阶' });
  expect(game.texts('godSkill').join()).toMatch(/\(\+5%\).*\(\+10%\)/);
  expect([held(FORGE_ITEM.goldSand), held(FORGE_ITEM.divineIron)]).toEqual([984, 949]);

  await game.visit({});
  await game.inGame();
  expect([EqDevM.I.divine.gSdShowLv(3), EqDevM.I.gild.gildingOf(3)]).toEqual(['神锻1阶0级', 2]);
  expect(RoleM.I.d.FightValue - power).toBeGreaterThan(EqDevM.I.divine.gSDAttr(3)?.fightValue ?? 0);
});

test('star-up: by hand and by one key; a lacking material leaves the button alive; the results make a suit', async () => {
  const { game, held, keepOnly } = await enter(ForgeTab.starUp);
  await game.tap('material0');
  await game.tap(`SelEqp/item${risenId(3, 1, 6)}`);
  await game.tap({ text: '一键放入' });
  await game.tap('triad/combine');
  await game.see({ text: '太初剑', within: 'UpStaS' });
  await game.tap({ text: '点击空白处关闭' });
  expect(held(risenId(3, 1, 6))).toBe(0);

  keepOnly(FORGE_ITEM.starStone, 0);
  await game.tap({ text: '3转3星', within: 'tree' });
  await game.tap('parts/1');
  await game.tap({ text: '一键放入' });
  await game.tap('triad/combine');
  await game.tap('btn_close');
  grant(game.player, { IId: FORGE_ITEM.starStone, N: 9 });
  await game.tap('triad/combine');
  await game.see('UpStaS');
  expect(held(FORGE_ITEM.starStone)).toBe(0);

  // Better pieces are put on by the lobby's prompt, which waits until no window is open.
  await game.tap({ text: '点击空白处关闭' });
  await game.tap('WinFrm/btn_back');
  const worn = () => [1, 2].map((part) => EqDevM.I.wornOn(part)?.cfg_Item.Id);
  await game.until('the suit of both', () => RoleM.I.EquipJL?.EquipSuitInfos[0]?.SuitNum === 2);
  expect(worn()).toEqual([risenId(3, 2, 1), risenId(3, 3, 2)]);
});

test("building: a role's piece with its excellent attribute, and a mount's piece, which then leaves the list", async () => {
  const { game, held } = await enter(ForgeTab.build);
  await game.tap('EqpBuild/build');
  await game.see({ text: '太初盔', within: 'Reward1' });
  const built = BagM.I.getItemDataByUnequiped(7, 6).find(({ cfg_Item }) => cfg_Item.Star > 1);
  expect([built?.additionAttrEx?.attrs.length, held(ConstItem.ExcAttrStone), held(FORGE_ITEM.fragment)]).toEqual([
    1, 998, 939,
  ]);
  await game.tap({ text: '确定', within: 'Reward1' });

  await game.tap('root7');
  await game.tap('root159');
  const before = game.texts('tree');
  await game.tap('EqpBuild/build');
  await game.see('Reward1');
  expect(before.length - game.texts('tree').length).toBe(1);
});

test('a newcomer is guided to strengthening, and the later tabs stay shut', async () => {
  const game = await playHeadless({ level: 11 });
  expect(EqDevM.I.build.systems()).toEqual([]);
  raiseLevel(game.player, 12);
  await game.see({ text: '强化装备，提升战力' });
  await game.tap('btn_Forge');
  await game.until('the hand', () => GuideM.I.anchor?.tips === '一键强化');
  await game.tap({ text: '洗炼', within: 'tabs' });
  expect([game.shows('EqpStrength'), game.shows('EqpRfn')]).toEqual([true, false]);
});

test("a part's worth counts for its worn piece alone, and another player's comes with his piece", async () => {
  await playHeadless({ veteran: 1, forged: 1 });
  const [spare] = BagM.I.getItemDataByUnequiped(7, 1);
  const Forge = new Msg.EquipPos({ Part: 1, Level: 2, Stones: [0, gemId(2, 1)] });
  const other = wrapItem({ Id: 'other', IId: risenId(1, 1, 1), Pos: 2, Forge });
  const worn = { 1: other.itemData };
  expect([BagM.I.gSthFV(EqDevM.I.wornOn(1)!), BagM.I.gSthFV(spare), BagM.I.gSthFV(other, worn)]).toEqual([660, 0, 60]);
  expect([EqDevM.I.gems.gStos(1, worn), EqDevM.I.wash.gRfnFV(1, worn), EqDevM.I.gems.gBSFV(2, worn)]).toEqual([
    [gemId(2, 1)],
    0,
    0,
  ]);
});
