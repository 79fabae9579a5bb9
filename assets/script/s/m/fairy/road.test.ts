import { expect, test } from 'vitest';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { GuideM } from '#s/m/guide/GuideM';
import { LobbySlot } from '#s/m/main/functionIds';
import { ChtM } from '#s/m/newCht/ChtM';
import { SkinM } from '#s/m/skin/SkinM';
import { fillFirstTeam, fightersOf as ladderTeam } from '#sandbox/features/contests/ladderTeams';
import { membersOf as forestTeam } from '#sandbox/features/dungeon/forestTeam';
import { fairies } from '#sandbox/features/fairy/fairies';
import { attrs, countOf, grant, ownTeam, pay } from '#sandbox/services';
import { Cfg_PetA, FAIRY_ITEM, FRAGMENTS } from '#table/fairy';
import { GEAR_ITEM, pieceId, runeId } from '#table/fairyGear';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { FairyM } from './FairyM';

const { TXHT } = EquipFuncId;
const [BY_ITEM, BY_FRAGMENTS] = Cfg_PetA.slice(6);

async function openFairies(query: Record<string, number> = { veteran: 1 }, ...tabs: string[]) {
  const game = await playHeadless(query);
  await game.tap('btn_more');
  await game.tap('btn_XianLv');
  for (const text of tabs) await game.tap({ text, within: tabs[0] === text ? 'WinFrm/tabs' : 'pages' });
  /** Taps, and expects the role to be stronger for it. */
  const raise = async (target: string) => {
    const before = attrs(game.player).FightValue;
    await game.tap(target);
    expect(attrs(game.player).FightValue, target).toBeGreaterThan(before);
  };
  return { game, raise };
}

test('fairies are unlocked, levelled, starred and set to fight', async () => {
  const { game, raise } = await openFairies();
  const { player } = game;
  const fragments = countOf(player, BY_FRAGMENTS.StarUpItem);
  await game.see({ text: `x${FRAGMENTS}` });
  await raise('btn_active');
  await game.tap(`fairy${BY_ITEM.PetAId}`);
  await raise('btn_active');
  expect([BY_FRAGMENTS.StarUpItem, BY_ITEM.UnlockItem].map((id) => countOf(player, id))).toEqual([fragments - 20, 0]);
  await game.see({ text: '已激活：8' });
  await game.tap('btn_Share');
  await game.tap('channel2');
  await game.pass(1);
  expect(ChtM.I.Msg_Cross.at(-1)?.Ndata.Show_Msg?.Param1).toBe(BY_ITEM.UnlockItem);
  await game.tap('PrbShw/outside');

  const fairy = fairies(player).owned.get(BY_ITEM.PetAId);
  await game.tap('btn_Up');
  expect(fairy).toMatchObject({ L: 1, E: 20 });
  await raise('btn_aUp');
  expect(fairy).toMatchObject({ L: 2, E: 0 });
  pay(player, { IId: FAIRY_ITEM.dew, N: countOf(player, FAIRY_ITEM.dew) });
  const ingots = attrs(player).Coin4;
  await game.tap('autoBuy');
  await game.tap('confirm');
  await raise('btn_aUp');
  expect([fairy?.L, ingots - attrs(player).Coin4]).toEqual([3, 30]);

  const fighters = () => ownTeam(player).map(({ name }) => name);
  expect(fighters(), 'the first fights at once').toContain(BY_FRAGMENTS.Name);
  await game.tap('btn_fht');
  await game.tap({ text: '替换', within: 'PetBSt' });
  await game.tap('btn_back');
  await game.see({ text: '已出战' });
  expect(fighters()).toContain(BY_ITEM.Name);

  await game.tap({ text: '升星', within: 'WinFrm/tabs' });
  await raise('btn_star');
  await game.tap('FaySta/slot/FSkItm');
  await game.see({ text: '天仙达到3星' });
});

test('the merged fairy is filled, activated, awakened and dissolved', async () => {
  const { game, raise } = await openFairies({ veteran: 1 }, '合体');
  const merge = () => FairyM.I.merge;
  await game.tap('Node5');
  await game.see({ text: '合体天仙达到红色品质解锁' });
  await game.tap('Node1');
  for (const id of [8106, 8105, 8103, 8104]) await game.tap(`fairy${id}/BtnUp`);
  await game.tap('btn_close');
  game.player.faults.delayMs = 1000;
  await raise('btnActive');
  expect(game.find('FayClx/effect')?.childrenCount).toBe(0);
  game.player.faults.delayMs = 0;
  const isIn = (team: { kind?: UNIT_TYPE }[]) => team.some(({ kind }) => kind === UNIT_TYPE.PetA);
  expect(isIn(ownTeam(game.player)), 'with no other in battle, she fights at once').toBe(true);
  await game.until('the merged fairy', () => merge().PetAMergeId > 0);
  await game.tap('bBat');
  await game.tap('btn_back');
  expect(merge()).toMatchObject({ PetAMergeQuality: 4, PetAMergeAwake: 0 });
  fillFirstTeam(game.player);
  const pickedTeams = () => [forestTeam(game.player).map(({ fighter }) => fighter), ladderTeam(game.player, 1)];
  expect(pickedTeams().map(isIn)).toEqual([true, true]);

  game.player.world.features.find(({ commands }) => commands?.fairy)?.commands?.fairy(game.player, 8108, 10);
  await game.tap('Node4');
  await raise('fairy8108/BtnChange');
  expect(merge()).toMatchObject({ PetAMergeQuality: 5, PetAMergeAwake: 1 });
  expect(pickedTeams().map(isIn), 'her new form keeps her places').toEqual([true, true]);
  await game.tap('fairy8104/BtnUp');

  // With five filled and an awakening position chosen, nothing is asked.
  await game.tap('fairy8108/BtnDown');
  await game.tap('fairy8108/BtnUp');
  await raise('fairy8101/BtnUp');
  expect(merge().AwakeQuality).toBe(1);
  await game.tap('fairy8108/BtnDown');
  await game.see({ text: '下阵会取消天仙合体，从而导致战力下降，是否继续？' });
  await game.tap('confirm');
  await game.tap('btn_close');
  await game.see({ text: '合体天仙已失效' });
  expect([merge().PetAMergeId, FairyM.I.HTFormList]).toEqual([0, null]);
  expect(isIn(ownTeam(game.player))).toBe(false);
  await game.tap('Node4');
  await game.tap('fairy8108/BtnUp');
  expect(isIn(ownTeam(game.player)), 'she was sent to fight, and is whole again').toBe(true);
});

test('who fights goes to rest when she alone is left for the merge', async () => {
  const { game } = await openFairies({ level: 60 });
  const { player } = game;
  const give = player.world.features.find(({ commands }) => commands?.fairy)?.commands?.fairy;
  for (const { PetAId } of Cfg_PetA.slice(0, 4)) give?.(player, PetAId, 10);
  const [{ PetAId: fighter }] = Cfg_PetA;
  await game.tap(`fairy${fighter}`);
  await game.tap('btn_fht');
  await game.tap({ text: '出战', within: 'nde_Fairy' });
  await game.tap('btn_back');
  await game.tap({ text: '合体', within: 'WinFrm/tabs' });
  await game.tap('Node1');
  expect(game.shows(`FayFSl/fairy${fighter}`)).toBe(false);
  for (const { PetAId } of Cfg_PetA.slice(1, 4)) await game.tap(`fairy${PetAId}/BtnUp`);
  await game.tap(`fairy${fighter}/BtnUp`);
  expect(FairyM.I.canActivateMerge()).toBe(true);
});

test('her equipment is worn, strengthened, inlaid, starred and decomposed', async () => {
  const { game, raise } = await openFairies({ veteran: 1, merged: 1 }, '合体', '镶嵌');
  const { player } = game;
  const page = (text: string) => game.tap({ text, within: 'pages' });
  await game.see('nothingWorn');
  await page('装备');
  await raise('nOKEqp');
  await game.see({ text: '【套装达人 3阶】' });

  await game.tap('nStar');
  await game.tap({ text: '一键放入' });
  await game.tap('combine');
  await game.see('UpStaS');
  expect([1, 2].map((star) => countOf(player, pieceId(1, 5, star)))).toEqual([1, 1]);
  await game.visit({});
  await game.tap('btn_more');
  await game.tap('btn_XianLv');
  await game.tap({ text: '合体', within: 'WinFrm/tabs' });
  await page('装备');
  await game.tap('nStar');
  await game.see({ text: '暂无装备可升星' });

  await page('强化');
  await game.tap('FyCxSt/item3');
  await raise('strengthen');
  expect(CEquipM.I.gPartEquip(3, TXHT)?.SL).toBe(1);

  await page('镶嵌');
  await raise('bEquip');
  await raise('bLvUp');
  grant(player, `${runeId(3, 5)}:1`);
  await raise('bEquip');
  grant(player, `${runeId(1, 5)}:12`);
  await raise('bEquip');
  await raise('bInstead');
  await game.see({ text: '玄火符石' });

  const [dust, spare] = [GEAR_ITEM.runeDust, runeId(1, 5)].map((id) => countOf(player, id));
  await game.tap('bBreak');
  await game.tap('quality5');
  await game.tap('btnBreak');
  await game.see('Reward1');
  expect([countOf(player, GEAR_ITEM.runeDust) - dust, countOf(player, runeId(1, 5))]).toEqual([25 * spare, 0]);
  expect(CEquipM.I.gEquipBreakType(2)).toEqual([5]);
  expect(CEquipM.I.gPartEquip(1, TXHT)?.MosaicInfo).toHaveLength(4);
});

test('spare pieces of the ticked qualities are decomposed by one request, and locked parts say why', async () => {
  const { game } = await openFairies({ veteran: 1, merged: 1, fairyGear: 1, dreamLand: 0 }, '合体', '装备');
  await game.tap('item5');
  await game.see({ text: '通关天仙幻境[1-5]解锁' });
  await game.tap('nBreak');
  await game.tap('quality2');
  game.player.faults.delayMs = 2000;
  for (const _ of [1, 2]) await game.tap('btnBreak');
  await game.see('Reward1');
  expect(game.player.received(ProtoId.C2SMeltEquip_ID)).toHaveLength(1);
  expect([pieceId(1, 2), pieceId(5, 4)].map((id) => countOf(game.player, id))).toEqual([0, 1]);
});

test('a skin is activated from the ascension tab, ascends through its three grades, is worn and dropped', async () => {
  const { game, raise } = await openFairies({ veteran: 1, merged: 1 }, '升仙');
  const [{ id }] = SkinM.I.gGoldSkinLiByType(FuncType.FairyCx);
  await game.tap({ text: '前往激活' });
  await game.tap('btn_active');
  await game.tap('back');
  await game.tap('btnHua');
  for (const _ of [2, 3]) await game.tap('btn_up');
  await game.tap({ text: '激活升仙' });
  await game.tap('SkinExtGet/back');
  for (const _ of [4, 5, 6]) await game.tap('btn_up');
  await game.tap({ text: '提升升仙' });
  for (const _ of [1, 2]) await raise('goBtn');
  for (const _ of [3, 4]) {
    await game.tap({ text: '前往升星' });
    for (const _ of [1, 2, 3]) await game.tap('btn_up');
    await game.tap('btn_back');
    await raise('goBtn');
  }
  await game.tap('SkinExtGet/back');
  expect(RoleM.I.gUserSkinExtD(id, FuncType.FairyCx)).toMatchObject({ Grade: 1, Level: 4 });
  for (const Grade of [2, 3]) {
    for (const Level of [1, 2, 3, 4]) {
      while (game.shows({ text: '前往升星' })) {
        await game.tap({ text: '前往升星' });
        await game.tap('btn_up');
        await game.tap('btn_back');
      }
      await raise('goBtn');
      expect(RoleM.I.gUserSkinExtD(id, FuncType.FairyCx)).toMatchObject({ Grade, Level });
    }
    await game.tap('SkinExtGet/back');
  }
  expect(game.shows('goBtn')).toBe(false);
  expect(RoleM.I.d.Show_PetASX_Grade).toBe(3);
  await game.tap({ text: '合体', within: 'WinFrm/tabs' });
  await game.tap('bUndress');
  expect(RoleM.I.d).toMatchObject({ Show_MergePetA_Skin: 0, Show_PetASX_Grade: 0 });
});

test.each([
  ['仙阶', FuncType.FairyClass],
  ['法器', FuncType.FaQi],
])('%s advances from its tab', async (text, type) => {
  const { game, raise } = await openFairies({ veteran: 1, merged: 1 });
  await game.drag('WinFrm/tabs', -400, 0);
  await game.tap({ text, within: 'WinFrm/tabs' });
  await raise('btn_Auto');
  expect(GradeM.T(type).gGUpData()?.star).toBeGreaterThan(0);
});

test('the guide to levelling shows an owned fairy, though another could be unlocked', async () => {
  const game = await playHeadless({ veteran: 1 });
  const guide = { FuncId: FuncType.Fairy, Level: 1, Pos: LobbySlot.more, Tips: '', GuideType: 1, TargetCount: 0 };
  GuideM.I.begin({ ...guide, CounterType: 201 });
  for (const control of ['btn_more', 'btn_XianLv', 'btn_aUp', 'btn_back']) {
    await game.pass(1);
    expect(GuideM.I.anchor?.Node?.name).toBe(control);
    await game.tap(control);
  }
  expect(GuideM.I.Doing).toBe(false);
});
