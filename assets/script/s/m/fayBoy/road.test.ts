import { expect, test } from 'vitest';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { kidsOf } from '#sandbox/features/fayBoy';
import { cardsOf } from '#sandbox/features/photoBook';
import { attrs, countOf, ownTeam, pay, setAttrs } from '#sandbox/services';
import { KID_DRUGS, KID_ITEM, KID_SKINS } from '#table/fayBoy';
import { TOYS } from '#table/toys';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { BOY, GIRL } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const [FIRE_SKIN, CARP_SKIN] = KID_SKINS.map(({ Id }) => Id);

async function fromLobby(query: Record<string, string | number> = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_more');
  await game.tap('btn_xianTong');
  await game.see('FyByBt');
  return game;
}

/** The bar has room for four of the five tabs. */
async function tab(game: Game, text: string): Promise<void> {
  const arrow = { 潜能: 'foot/right', 升级: 'foot/left' }[text];
  if (arrow && game.shows(arrow)) await game.tap(arrow);
  await game.tap({ text, within: 'foot' });
}

test('the boy is activated by his item, levelled to the gate without waste, staged and levelled on', async () => {
  const game = await fromLobby();
  const power = attrs(game.player).FightValue;
  await tab(game, '潜能');
  await game.see({ text: '请先激活金童' });
  await game.until('the badge', () => RDM.I.isRed(RId.Xt_Act_boy) && RDM.I.isRed(RId.Xt_Icon));
  await game.tap('btnAct');
  expect([countOf(game.player, KID_ITEM.boy), attrs(game.player).Show_Kid_Boy]).toEqual([0, BOY]);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
  await game.until('the badge to go out', () => !RDM.I.isRed(RId.Xt_Act_boy));

  await game.tap('item3');
  await game.tap('btnone');
  await game.see({ text: 'Lv5' });
  await game.tap('item3');
  await game.tap('btnoneKey');
  expect(countOf(game.player, KID_ITEM.sweets[2])).toBe(194);
  await game.see({ text: '仙童达到2阶可继续升级' });
  expect([kidsOf(game.player).get(BOY)?.L, game.shows('btnone')]).toEqual([10, false]);

  await game.tap('pryNoLv/LabelGo');
  await game.tap('btnGUp');
  expect(kidsOf(game.player).get(BOY)).toMatchObject({ S: 2, L: 11 });
  await game.tap('btnGUp');
  expect(game.player.received(ProtoId.C2SPartnerStarUp_ID)).toHaveLength(1);
  await tab(game, '升级');
  await game.tap('item3');
  await game.tap('btnoneKey');
  await game.see({ text: 'Lv20' });
  expect(ownTeam(game.player).filter(({ kind }) => kind === UNIT_TYPE.SoulBoy)).toMatchObject([{ look: 8201 }]);
});

test('without her item the girl waits for the wedding', async () => {
  const game = await fromLobby();
  pay(game.player, `${KID_ITEM.girl}:1`);
  await game.tap('girl');
  await game.tap('btnSkin');
  await game.see({ text: '需请先激活玉女' });
  await game.tap('btnAct');
  await game.see({ text: '条件:玩家结缘' });
  setAttrs(game.player, { MarryPartner: 7 });
  await game.pass(0.2);
  await game.tap('btnAct');
  expect([...kidsOf(game.player).keys()]).toEqual([GIRL]);
  await game.see({ text: 'Lv1' });
});

test('each kind of skill opens its tip', async () => {
  const game = await fromLobby({ kids: 1 });
  for (const [cell, text, tip] of [
    [{ text: '20级开启' }, '仙童达到20级', 'FyBSTp'],
    ['mainSkill', '火云诀的伤害额外提升10%', 'FyBSTp'],
    [{ text: '清心3级' }, '清心·3级解锁', 'FySkTp'],
  ] as const) {
    await game.tap(cell);
    await game.see(tip);
    expect(game.texts(tip).join()).toContain(text);
    await game.tap(`${tip}/veil`);
    await game.gone(tip);
  }
});

test('toys raise the toy master, who lifts the limit of the drugs', async () => {
  const game = await fromLobby();
  const [{ ItemId }] = KID_DRUGS;
  const crane = TOYS[TOYS.length - 1].Id;
  await game.tap('btnAct');
  await tab(game, '仙药');
  await game.tap('btnEat');
  await game.see({ text: '已达吞食上限' });
  expect(countOf(game.player, ItemId)).toBe(60);

  await tab(game, '玩具');
  await game.tap({ text: '千\n纸\n仙\n鹤' });
  await game.tap({ text: '强化', within: 'tabs' });
  await game.see({ text: '请先激活玩具' });
  await game.tap({ text: '激活' });
  await game.tap('btnStar');
  await game.tap({ text: '强化', within: 'tabs' });
  await game.tap('btnUp');
  expect(cardsOf(game.player).get(crane)).toEqual({ Id: crane, L: 2, SL: 2 });
  await game.see({ text: '千纸仙鹤LV3' });
  await game.tap('btn_close');
  await game.see({ text: '玩具大师 1级' });

  await tab(game, '仙药');
  await game.tap('btnEat');
  await game.see({ text: '30/30' });
});

test("the girl's potential is activated on her skin page, which leads back to the same skin, and rises into a new grade", async () => {
  const game = await fromLobby({ kids: 1 });
  const level = () => RoleM.I.gUserSkinExtD(CARP_SKIN, FuncType.FairyBoy)?.Level;
  await tab(game, '潜能');
  await game.tap({ text: '锦鲤仙童' });
  await game.tap({ text: '前往激活' });
  await game.tap('btn_active');
  await game.tap('back');
  await game.tap('btnHua');
  expect(attrs(game.player).Show_Fairy_Girl).toBe(CARP_SKIN);
  await game.tap('btn_up');
  await game.tap({ text: '激活潜能' });
  await game.tap('SkinExtGet/back');
  await game.tap('btn_back');
  await game.tap('goBtn');
  await game.see({ text: '将当前皮肤升至4星方可继续提升潜能' });

  for (const reached of [2, 3, 4, 1]) {
    await game.tap({ text: '前往升星' });
    for (const _ of [1, 2]) await game.tap('btn_up');
    await game.tap({ text: '提升潜能', within: 'FyBySn' });
    await game.gone('FyBySn');
    await game.tap('goBtn');
    expect(level()).toBe(reached);
    await game.see({ text: reached === 1 ? '潜能达到第2阶' : `清心${reached}级` });
    await game.tap(reached === 1 ? 'SkinExtGet/back' : 'FyByPU/veil');
  }
  expect(attrs(game.player).Show_KidsQN_Grade_Girl).toBe(2);
});

test('a tap while the path moves raises nothing', async () => {
  const game = await playHeadless({ veteran: 1, kids: 1 });
  Link.I.To(SkinFn.fairyBoyPotential, FIRE_SKIN);
  for (const _ of [1, 2]) await game.tap('goBtn');
  await game.see('FyByPU');
  expect(game.player.received(ProtoId.C2SSkinsExtLev_ID)).toHaveLength(1);
});

test('the tab of a child who is not owned stays closed', async () => {
  const game = await fromLobby();
  await game.tap('btnAct');
  await game.tap('btnSkin');
  await game.tap({ text: '玉女' });
  await game.see({ text: '请先激活玉女' });
  await game.see({ text: '火云童子' });
  expect(game.shows({ text: '锦鲤仙童' })).toBe(false);
});

test('at the top of every road nothing is left to tap', async () => {
  const game = await fromLobby({ kids: 'top' });
  for (const [name, mark] of Object.entries({
    升级: '已满级',
    进阶: '已满阶',
    仙药: '已达吞食上限',
    玩具: '玩具大师已满级',
  })) {
    await tab(game, name);
    await game.see({ text: mark });
  }
  Link.I.To(SkinFn.fairyBoyPotential, FIRE_SKIN);
  await game.see({ text: '·圆满' });
  expect(['goBtn', 'unLockBtn', 'nextAttrPan'].filter((name) => game.shows(name))).toEqual([]);
});
