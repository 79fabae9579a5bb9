import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { EditBox, type Node, touches } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Utils } from '#m/uts/Utils';
import { IndexGlobal } from '#page/IndexGlobal';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot, textsOf } from '#tests/support/screen';
import { CusCfg } from './cfg/CusCfg';
import { SimConBat } from './SimConBat';

const TABLES = {
  Cfg_Pet2: [{ PetId: 5, Name: '赤尾狐', BaseSkillId: '11|21' }],
  Cfg_Skin: [{ Id: 7, Name: '青鸾' }],
  Cfg_SkinGradeSkill: [
    { SkinId: 7, Grade: 1, Star: 0, PassiveSkills: '22:1' },
    { SkinId: 7, Grade: 2, Star: 0, PassiveSkills: '22:2' },
  ],
  Cfg_Skill: [
    { SkillId: 11, SkillName: '狐火', SkillDesc: '伤害{1}%加{2}，{3}' },
    { SkillId: 21, SkillName: '荆棘', SkillDesc: '反弹{1}%' },
    { SkillId: 22, SkillName: '轻身', SkillDesc: '更快' },
  ],
  Cfg_SkillData: [
    { SkillId: 11, SkillLevel: 6, Effect_Type: 1, Param1: '1:5:100|6:9:150', Param2: '1:9:10:0.1' },
    { SkillId: 21, SkillLevel: 1, Effect_Type: 2, Param1: '31|99|32', Cparam: '20' },
    { SkillId: 22, SkillLevel: 1, Effect_Type: 2 },
  ],
  Cfg_Buff: [
    { BuffId: 31, BuffEffect: 1, Param1: 20 },
    { BuffId: 32, BuffEffect: 2 },
  ],
  Cfg_BuffEffect: [
    { Id: 1, Name: '反弹伤害' },
    { Id: 2, Name: '复活' },
  ],
};

let toasts: unknown[];
beforeAll(loadGameData);
beforeEach(async () => {
  await showRoot();
  Config.I.load({ Items: structuredClone(TABLES) });
  toasts = [];
  vi.spyOn(MsgToast, 'Show').mockImplementation((text) => void toasts.push(text));
  onTestFinished(() => {
    IndexGlobal.mode = 'Product';
    vi.restoreAllMocks();
  });
});

async function showConsole(mode: 'DEV' | 'Product' = 'DEV', GM = 1) {
  IndexGlobal.mode = mode;
  RoleM.I.d.GM = GM;
  SimConBat.Show();
  await settle();
  return SimConBat.I;
}

async function tap(node: Node | null | undefined) {
  touches.tap(node!);
  await settle();
  await settle();
}

const page = () => CusCfg.I!.tabs.find((holder) => holder.active)!;
const rows = () => page().children[0].need('Scr_Search').$ScrollView!.content!.children;

async function search(box: number, text: string) {
  await tap((await showConsole())?.b_CusCfg);
  const form = page().children[0].children[box - 1];
  form.need(`EB_Box${box}`, EditBox).string = text;
  await tap(form.need(`btn_search${box}`));
}

test.each([
  ['Product', 1],
  ['DEV', 0],
] as const)('stays shut in mode %s at GM level %i', async (mode, GM) => {
  expect(await showConsole(mode, GM)).toBeNull();
});

test('the console starts with the debugger off, opens each window once, and leaves them open when it closes', async () => {
  Utils.I.isOpenBatDebug = true;
  const panel = (await showConsole())!;
  expect(textsOf(panel.b_batDebg!)).toEqual(['FightTest已关闭']);
  await tap(panel.b_batDebg);
  expect([textsOf(panel.b_batDebg!), Utils.I.deBugMode()]).toEqual([['FightTest已开启'], true]);

  for (const number of [0, 1, 3, 1, 6]) {
    panel.cTab(number);
    await settle();
  }
  SimConBat.Close();
  const windows = [...UIMgr.I.winFrmA.values()].map(({ node }) => [node.name, node.activeInHierarchy]);
  expect(SimConBat.I).toBeNull();
  expect(windows).toEqual([
    ['CusCfg', false],
    ['CusAssist', true],
  ]);
});

test.each([
  [1, '尾狐', ['11', '21']],
  [2, '7', ['22']],
  [3, '复活', ['32']],
  [4, '荆', ['21']],
  [4, ' 11 ', ['11']],
  [4, '404', []],
  [5, '31', ['31']],
])('box %i finds by "%s" the rows %j', async (box, text, ids) => {
  await search(box, text);
  expect(rows().map((row) => textsOf(row)[0])).toEqual(ids);
  expect(textsOf(page()).includes('没有搜索结果')).toBe(ids.length === 0);
});

test.each([
  [1, '无此宠'],
  [3, ''],
  [4, ' '],
  [5, '31a'],
  [5, '404'],
])('box %i refuses "%s" and stays on the search page', async (box, text) => {
  await search(box, text);
  expect([toasts, page()]).toEqual([['无效的搜索'], CusCfg.I!.tabs[0]]);
});

test('a passive skill leads to its buffs and a buff to its row; the skill list keeps its search', async () => {
  await search(1, '5');
  const skills = textsOf(page());
  expect(skills).toEqual(expect.arrayContaining(['主动技能', '伤害150%加10.5，{3}', '被动技能', '反弹20%']));
  await tap(rows()[0].need('btn_Node'));
  await tap(rows()[1].need('btn_Node'));
  expect(rows().map((row) => textsOf(row)[1])).toEqual(['反弹伤害', '复活']);
  await tap(rows()[0].need('btn_Node'));
  expect(textsOf(page()).join()).toContain('Param1：20');

  CusCfg.I!.changeTab(1);
  expect(textsOf(page())).toEqual(skills);
  CusCfg.I!.jumpTab(1, '22');
  await tap(rows()[0].need('btn_Node'));
  expect(toasts).toEqual(['开发中...', '没有搜索到BUFF数据']);
});
