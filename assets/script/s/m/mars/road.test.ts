import { expect, test } from 'vitest';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RDM } from '#s/m/redDot/RDM';
import { attrs, countOf, ownTeam, pay } from '#sandbox/services';
import { SKILL } from '#table/battle';
import { GRADE_ITEM } from '#table/grade';
import { FIRST_MOUNT, MARS_ITEM, MARS_LINES, PLAIN_GOD, WAR_GODS } from '#table/mars';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { MarsBadge } from './ids';
import { MarsM } from './MarsM';

const { Warrior, WarriorPet, GodClass, MarsBaby, GoldChange } = FuncType;
const [GOD, SECOND] = WAR_GODS;

async function openTab(tab: string, query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_more');
  await game.tap('btn_zhanshen');
  await game.see('Mars');
  if (tab === '星变') await game.tap('foot/right');
  if (tab !== '战神') await game.tap({ text: tab });
  return game;
}

type Game = Awaited<ReturnType<typeof openTab>>;

const position = (skinId: number) => {
  const { Grade, Level } = RoleM.I.gUserSkinExtD(skinId, Warrior) ?? {};
  return [Grade, Level];
};

async function pick(game: Game, ...places: number[]) {
  await game.tap('MrsCPC');
  await game.see('MrsMtS');
  const cells = game.find('MrsMtS/content')?.children.toSorted((a, b) => b.y - a.y || a.x - b.x) ?? [];
  for (const at of places) {
    cells[at].name = `candidate${at}`;
    await game.tap(`candidate${at}/pick`);
  }
}

test.each([
  ['战神', Warrior, 'btn_ref'],
  ['战骑', WarriorPet, 'btn_ref'],
  ['神阶', GodClass, 'btn_ref'],
  ['战宝', MarsBaby, 'btnDan'],
])('%s advances, breaks through, eats pills and wears a piece', async (tab, type, pills) => {
  const game = await openTab(tab);
  const { stone } = MARS_LINES[[Warrior, WarriorPet, GodClass, MarsBaby].indexOf(type)];
  const power = attrs(game.player).FightValue;
  const held = countOf(game.player, stone);
  await game.tap('btn_JinJie');
  await game.tap('btn_Auto');
  await game.tap('btnTuPo');
  await game.tap('DeSGet/back');
  expect([GradeM.UserGrade[type]?.L, held - countOf(game.player, stone)]).toEqual([2, 20]);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
  await game.tap(pills);
  await game.tap('BtnOneKey');
  expect(GradeM.UserGrade[type]?.M).toBeGreaterThanOrEqual(10);
  await game.tap('btn_close');
  if (type === Warrior) return;
  await game.tap('equip0');
  await game.tap('WinFS1/wear');
  expect(GradeM.T(type).gEquipInf()[0]).toBeDefined();
});

test.each([
  ['战神', Warrior],
  ['神阶', GodClass],
])('%s is quenched after its last break-through, and a lack of fire asks for some', async (tab, topGrade) => {
  const game = await openTab(tab, { topGrade });
  await game.tap('btnTuPo');
  await game.tap('btnQuench');
  await game.see({ text: 'Lv.2' });
  pay(game.player, { IId: GRADE_ITEM.forgePill, N: countOf(game.player, GRADE_ITEM.forgePill) });
  await game.tap('btnQuench');
  expect(game.player.received(ProtoId.C2SGradeUp_ID)).toHaveLength(2);
});

test('a war god who is worn fights in place of the plain one, and the mount is taken off and worn', async () => {
  const game = await openTab('战神', { starNodes: '5,0,0' });
  const fighter = () => ownTeam(game.player).find(({ kind }) => kind === UNIT_TYPE.Warrior);
  expect([fighter()?.name, game.shows('btn_unEq')]).toEqual(['真武大帝', false]);
  await game.tap('btn_skin');
  await game.tap({ text: GOD.Name, within: 'strip' });
  await game.tap('btnHua');
  await game.tap('btn_back');
  const skills = [
    { id: SKILL.doubles, level: 1 },
    { id: SKILL.swordRain, level: 2 },
    { id: SKILL.thunder, level: 1 },
  ];
  expect(fighter()).toMatchObject({ name: GOD.Name, skills });
  expect(attrs(game.player)).toMatchObject({ Show_WarriorCurGC: 1, Show_WarriorCurGC_Level: 5 });

  await game.tap('nde_bGS/skill0/MarSkl');
  await game.see({ text: '星变加持' });
  const stages = game.find('goldCNode')?.children.map((row) => String(row.need('words').color));
  expect(new Set(stages).size).toBe(2);
  expect(stages?.[1]).toBe(stages?.[2]);
  Views.MrSkTp.of(game.find('MrSkTp'))?.colse();
  await game.tap('btn_unEq');
  expect(attrs(game.player).Show_WarriorId).toBe(PLAIN_GOD);

  await game.tap({ text: '战骑' });
  await game.tap('btn_unEq');
  expect(attrs(game.player).Show_WarriorPet).toBe(0);
  await game.tap('btn_eq');
  expect(attrs(game.player).Show_WarriorPet).toBe(FIRST_MOUNT);
});

test('a node takes the confirmed materials and no others, and completes its tier', async () => {
  const game = await openTab('星变', { starNodes: '4,4,0' });
  const held = () => [GOD.UnlockItem, MARS_ITEM.warSoul].map((id) => countOf(game.player, id));
  const [skins, souls] = held();
  await pick(game, 0);
  await game.tap('selBtn');
  await game.see({ text: '所选星变材料不足' });
  await game.tap('btn_close');
  await game.tap('goBtn');
  await game.see({ text: '所需星变材料不足' });

  await pick(game, 1, 2);
  await game.see({ text: '已达到选择上限' });
  await game.tap('selBtn');
  await game.see({ text: '2/2', within: 'MrsCPC' });
  await game.tap({ text: SECOND.Name, within: 'list' });
  await game.tap({ text: GOD.Name, within: 'list' });
  await game.see({ text: '0/2', within: 'MrsCPC' });

  await pick(game, 8, 9);
  await game.tap('selBtn');
  await game.tap('goBtn');
  expect([position(GOD.Id), held()]).toEqual([
    [1, 5],
    [skins, souls - 2],
  ]);
  await game.see({ text: '点击空白区域关闭(5s)' });
  await game.gone('MrsCGt', 6);
  await game.see({ text: '二重·霄度' });
});

test('a new tier waits, without a badge, until a second war god has come far enough', async () => {
  const game = await playHeadless({ veteran: 1, starNodes: '5,2,0' });
  Link.I.To(GoldChange, GOD.Id);
  await game.see({ text: '任意2个战神达到星变一重·妙成方可继续星变' });
  const badges = () => WAR_GODS.map(({ Id }) => MarsM.I.hasStep(GradeM.I.gSInfo(Id) as never));
  await game.until('the badge', () => RDM.I.isRed(MarsBadge.Mars_StarChange));
  expect([game.shows('goBtn'), badges()]).toEqual([false, [false, true, true]]);

  await game.tap({ text: SECOND.Name, within: 'list' });
  await game.tap('MarStar/node5');
  expect([game.shows('goBtn'), game.shows({ text: '0/2' })]).toEqual([false, true]);
  await game.tap('MarStar/node3');
  await pick(game, 0);
  await game.tap('selBtn');
  await game.tap('goBtn');
  await game.tap({ text: GOD.Name, within: 'list' });
  await game.tap('goBtn');
  expect(position(GOD.Id)).toEqual([2, 1]);
});

test('a locked war god leads to his skin, where the star change is activated, and back', async () => {
  const game = await openTab('星变');
  await game.tap({ text: '前往激活' });
  await game.tap('btn_active');
  await game.tap('back');
  for (const _ of [2, 3]) await game.tap('btn_up');
  await game.tap({ text: '激活星变' });
  await game.tap('SkinExtGet/back');
  await game.tap('btn_back');
  for (const _ of [1, 2]) await game.tap('goBtn');
  await game.see({ text: '将当前皮肤升至6星方可继续星变' });
});

test('at the top nothing is left to tap, and the badge is out', async () => {
  const game = await openTab('星变', { starNodes: '15,15,15' });
  await game.see({ text: '已满级' });
  expect(['goBtn', 'unLockBtn', 'MrsCPC', 'MarStar/d'].filter((name) => game.shows(name))).toEqual([]);
  await game.until('the badges', () => RDM.I.isRed(MarsBadge.Mars_Warrior));
  expect(RDM.I.isRed(MarsBadge.Mars_StarChange)).toBe(false);
});
