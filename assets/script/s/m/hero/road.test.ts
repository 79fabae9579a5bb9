import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { red } from '#m/uts/colors';
import { ItemNeed } from '#s/com/v/ItemNeed';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownTeam } from '#sandbox/features/fight';
import { heroes, heroOf, piecesOf } from '#sandbox/features/hero/heroes';
import { lineUp } from '#sandbox/features/pet/lineUp';
import { attrs, countOf, pay } from '#sandbox/services';
import { HERO_ITEM, HERO_SKILL, heroPiece } from '#table/hero';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { HeroM } from './HeroM';
import { viewedOwner } from './HeroOwner';
import { heroFightValue } from './heroAttrs';
import { EquipWork, HeroControl, HeroTab, heroBadge, WeaponState } from './ids';

const GROWN = { veteran: 1, heroes: 1 };

async function openHeroes(query: Record<string, number>) {
  const game = await playHeadless(query);
  await game.tap('btn_more');
  await game.tap('btn_YX');
  await game.see('HroPag');
  const { player } = game;
  return {
    game,
    player,
    tab: (text: string) => game.tap({ text, within: 'WinFrm/tabs' }),
    keep: (IId: number, count: number) => pay(player, { IId, N: countOf(player, IId) - count }),
    /** Taps, and expects the role to be stronger for it. */
    async gain(target: string) {
      const before = attrs(player).FightValue;
      await game.tap(target);
      expect(attrs(player).FightValue).toBeGreaterThan(before);
    },
  };
}

test('a hero is activated, levelled, graded, starred to a new quality, taught a skill and lined up', async () => {
  const { game, player, tab, gain } = await openHeroes({ veteran: 1 });
  const before = attrs(player).FightValue;
  await game.until('the badge of the lobby', () => RDM.I.isRed(RId.Hero_Start));
  await game.tap('card2');
  await game.tap('part1/bAdd');
  await game.see({ text: '当前英雄未激活' });
  await gain('bActive');
  await game.see({ text: '苏晚晴', within: 'HAward' });
  await game.gone('HAward', 4);

  await tab('进阶');
  await game.tap('HroGrd/bUp');
  expect(player.received(ProtoId.C2SHeroGradeLevUp_ID)).toEqual([]);
  await tab('升级');
  await gain('bOne');
  await gain('bFive');
  expect(heroOf(player, 2)?.Lev).toBe(7);
  await tab('进阶');
  await gain('HroGrd/bUp');
  await game.see({ text: '苏晚晴+1' });
  await tab('升星');
  for (const _ of [2, 3, 4, 5]) await gain('HroStr/bUp');
  expect(game.shows('HAward')).toBe(false);
  await gain('HroStr/bUp');
  await game.see({ text: '橙', within: 'HAward' });
  await game.gone('HAward', 4);
  expect(heroOf(player, 2)).toMatchObject({ Quality: 4, Star: 1 });

  await tab('英雄');
  await game.see({ text: 'Lv.8', within: 'HroPag/FSkItm' });
  await game.tap('passive1');
  await gain('HroSkl/bUp');
  await game.see({ text: '等级：1' });
  await game.tap('btn_close');
  expect(HeroM.I.gHeroFv(2)).toBeLessThanOrEqual(attrs(player).FightValue - before);

  // The first hero fights since his activation.
  expect(ownTeam(player).find(({ kind }) => kind === UNIT_TYPE.Hero)?.name).toBe('苏晚晴');
  await game.tap('bFight');
  await game.tap({ text: '组队阵容' });
  await game.tap(`card_${FuncType.Hero}`);
  await game.tap('slot1/Btn2');
  expect(lineUp(player).units).toMatchObject([{ Type: FuncType.Hero }]);
});

test('a level takes whatever experience items are held', async () => {
  const { game, tab, keep } = await openHeroes(GROWN);
  await tab('升级');
  keep(HERO_ITEM.wine, 1);
  const level = HeroM.I.gHero(1)?.Lev ?? 0;
  await game.tap('bOne');
  expect(HeroM.I.gHero(1)?.Lev).toBe(level + 1);
});

test('a part is forged, raised in quality, strengthened alone and with the others, and refined both ways', async () => {
  const { game, player, gain, keep } = await openHeroes(GROWN);
  await game.tap('card2');
  await game.tap('part1/bAdd');
  for (const part of [1, 1, 2]) {
    await game.tap(`HroEqp/part${part}`);
    await gain('bDoDaZ');
    await game.see('HEqAward');
    await game.gone('HEqAward', 4);
  }
  const [first, second] = piecesOf(player, 2);
  expect([first.ItemId, second.ItemId]).toEqual([heroPiece(2, 1, 4), heroPiece(2, 2, 3)]);

  await game.tap('works/2');
  await game.tap('bDoJL');
  await game.see({ text: '当前装备强化等级需要达到3' });
  await game.tap('works/1');
  await gain('bDoSth');
  keep(HERO_ITEM.whetstone, 12);
  await gain('bDoSthOK');
  expect([first.SL, second.SL, countOf(player, HERO_ITEM.whetstone)]).toEqual([3, 3, 1]);
  // Two of the five parts.
  expect(HeroM.I.rEquipType(2, EquipWork.refine)).toBe(true);
  await game.tap('works/2');
  await game.tap('bDoJL');
  await game.see({ text: '10/30' });
  await gain('bDoJLOK');
  expect([second.RL, second.RLExp, countOf(player, HERO_ITEM.sand)]).toEqual([1, 0, 996]);
  await game.tap('HroEqp/part3');
  await game.tap('bDoJLOK');
  await game.see({ text: '尚未穿戴此装备' });
  await game.tap('HroEqp/iIcon');
  await game.see('InfEqHero');
});

test('the third hero completes a bond, whose array, special skill and group skill then rise', async () => {
  const { game, player, gain, keep } = await openHeroes({ veteran: 1 });
  const activate = async (id: number) => {
    await game.tap(`card${id}`);
    await game.tap('bActive');
    await game.gone('HAward', 4);
  };
  for (const id of [1, 2]) await activate(id);
  await game.tap('bFormation');
  await game.tap('btnActive');
  await game.see({ text: '激活燕惊鸿,苏晚晴,铁无双自动激活此战阵' });
  expect(game.texts('role1')).toContain('(未激活)');
  await game.tap('btn_close');
  await activate(3);

  await game.tap('bFormation');
  expect(game.shows({ text: '该战阵处于闲置状态' }), 'one of the three fights').toBe(false);
  await gain('btnUp1');
  await gain('btnUp2');
  await game.see({ text: 'LV7' });
  keep(HERO_ITEM.flag, 1);
  await game.pass(0.3);
  expect(game.find('iconList')?.children[0].need('', ItemNeed).txtOwn.node.color).toEqual(red());
  await game.tap('btnFeatrue');
  await gain('HroBAT/bUp');
  for (const _ of [1, 2]) await game.tap('btn_close');

  await game.tap('bTie');
  await game.see({ text: '羁绊属性已生效' });
  await game.tap('btn_close');
  await game.tap('bComSkill');
  await gain('btnActive');
  await gain('btnUp');
  await game.see({ text: 'Lv.2', within: 'HroCmb' });
  expect(heroes(player).bonds.get(1)).toMatchObject({ Lev: 7, special: 1, group: 2 });
  await game.tap('btnShowMC');
  await game.see('movieClip');
  await game.tap('HroSklShow/Bg');
  await game.gone('HroSklShow');
});

test('a saint unlocks the weapon of his bond, which is chosen as the god skill', async () => {
  const { game, player } = await openHeroes(GROWN);
  await game.tap('card4');
  await game.see({ text: '武圣激活' });
  await game.tap('bSkin');
  await game.tap('btn_active');
  await game.tap('DSnGet/back');
  await game.tap('btnHua');
  await game.until('the badge of its next star', () => RDM.I.isRed(heroBadge(4, HeroControl.skin)));
  for (const _ of [2, 3]) await game.tap('btn_up');
  await game.tap({ text: '激活武圣' });
  await game.tap('SkinExtGet/back');
  for (const _ of [4, 5, 6]) await game.tap('btn_up');
  await game.tap({ text: '提升武圣' });
  for (const _ of [1, 2]) await game.tap('goBtn');
  expect(HeroM.I.gSknExtState(4)?.Level).toBe(2);

  Link.I.To(FuncType.Hero, HeroTab.hero);
  await game.tap('weapon');
  await game.see({ text: '[洛青衣·凝神·灵慧] 英雄攻击+2% 英雄生命+1.5%' });
  expect(RDM.I.isRed(RId.Hero_SaintShenQi2)).toBe(true);
  await game.tap('bBonds');
  expect([2, 3].map((id) => game.shows(`weapon${id}/icon/state`))).toEqual([false, true]);
  await game.see('weapon2/hero7262');
  await game.tap('weapon2/icon');
  await game.see({ text: '神器技能' });
  Views.FSkTip.of(game.find('FSkTip') as Node)?.colse();
  await game.tap('item3/go');
  await game.see({ text: '任一英雄激活武圣后解锁' });
  await game.tap('HSaSkl/left');
  // The weapons have been seen, but there is still a god skill to choose.
  expect([RId.Hero_SaintShenQi2, RId.Hero_SaintShenQi].map((id) => RDM.I.isRed(id))).toEqual([false, true]);
  await game.tap('bSelect');
  await game.see({ text: '已设为神技' });
  expect(attrs(player)).toMatchObject({ Hero_WS_GodSkillId: HERO_SKILL.weapon + 2, Show_GodSkill_Level: 2 });
  expect([1, 2, 3].map((bond) => HeroM.I.gSknExtShenqiState(bond))).toEqual([2, 1, 0]);
  await game.until('the badge to go out', () => !RDM.I.isRed(RId.Hero_SaintShenQi));
  await game.see({ text: '对5个敌人造成185%(+20)伤害；英雄的攻击提升5%(+3)，生命提升5%(+2.5)' });
  await game.tap('saint4/FSkItm');
  await game.see({ text: '【风刃无形】出战时，英雄的攻击提升2%(+1)', within: 'SntSTp' });
  await game.visit(GROWN);
  await game.see('SceneMap/heroSknExt');
});

test("another player's heroes are reckoned from his records alone", async () => {
  await playHeadless(GROWN);
  const model = HeroM.I;
  const hero = model.gHero(1);
  const saint = model.gSknExtState(1);
  if (!hero || !saint) throw new Error('The visit has no saint');
  expect([model.gSknExtShenqiState(1, 1), model.gSknExtState(1, 1)]).toEqual([WeaponState.locked, undefined]);
  expect(heroFightValue(hero, model.viewed)).toBeLessThan(model.gHeroFv(1));
  model.viewed = viewedOwner({
    heroSaintData: { WSGodSkillId: HERO_SKILL.weapon + 1, WSGodCount: 1 },
    skins: [{ Id: saint.Id, L: 15, W: 1 }],
    saints: [saint],
    pieces: { 1: model.own.piecesOf(1) },
  });
  expect([0, 1].map((other) => model.gSknExtShenqiState(1, other))).toEqual([WeaponState.unlocked, WeaponState.chosen]);
  expect(heroFightValue(hero, model.viewed)).toBe(model.gHeroFv(1));
});

test('the hero fights beside the role under the name of his battle array', async () => {
  const game = await playHeadless({ ...GROWN, map: '' });
  await game.pass(6);
  await game.tap('btnGKa');
  MapCfg.I.isLoadMapComplete = true;
  await game.tap('btnGo');
  await game.see('bondMark');
  await game.see('BatGKW', 60);
  await game.gone('BatGKW');
});
