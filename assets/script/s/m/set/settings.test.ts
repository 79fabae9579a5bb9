import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node, registerComponents, Sprite, touches } from '#engine';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { Now } from '#m/uts/serverClock';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { DrmLndM } from '#s/m/kuaFu/drmLnd/DrmLndM';
import { DrmLndN } from '#s/m/kuaFu/drmLnd/DrmLndN';
import { FIRST_FRAME } from '#table/settings';
import { loadGameData } from '#tests/support/assets';
import { settle, showRoot } from '#tests/support/screen';
import { holdClock, watchRequests, watchToasts } from '#tests/support/wire';
import { Msg, ProtoId } from '#types/proto';
import { PortraitSkin, SetM } from './SetM';
import { SetN } from './SetN';
import { GamAst } from './v/hosting/GamAst';

let sent: ReturnType<typeof watchRequests>;
let toasts: string[];
beforeAll(loadGameData);
beforeEach(async () => {
  await showRoot();
  sent = watchRequests();
  toasts = watchToasts();
  void SetN.I;
});
afterEach(() => {
  vi.restoreAllMocks();
});

async function press(button: 'confirmBtnNode' | 'cancelBtnNode' | 'closeBtnNode') {
  await settle();
  touches.tap(MsgBox.I!.WFS[button]);
  await settle();
}

describe('the hosting tasks', () => {
  const listed = () => SetM.I.tasks.GamAstCfg().flatMap(({ List }) => List.map(({ Id, Status }) => `${Id}:${Status}`));
  const chosen = () => SetM.I.tasks.fmSevGamData().map(({ Id, CfgParam }) => [Id, ...CfgParam]);
  beforeEach(() => {
    vi.spyOn(OpenLmtM, 'canShow').mockImplementation((id) => [11052, 11053, 11152, 14520].includes(Number(id)));
  });

  it('are all chosen the first time, and one that is unticked stays so', () => {
    E.I.onNE(ProtoId.S2CGetHelperCfg_ID, { Cfg: [] });
    expect(listed()).toEqual(['101:1', '102:1', '301:1', '307:1']);
    SetM.I.tasks.SevGamAstcfg![102].Status = 0;
    expect(listed()).toEqual(['101:1', '102:0', '301:1', '307:1']);
    expect(chosen()).toEqual([[101], [301], [307, 1, 0, 0]]);
  });

  it('follow the stored choices, without those that cannot be done now', () => {
    const stored = (Id: number, ...CfgParam: number[]) => ({ Id, CfgParam, FuncId: 0, Name: '', Status: 0 });
    E.I.onNE(ProtoId.S2CGetHelperCfg_ID, { Cfg: [stored(101), stored(103, 2), stored(301), stored(307, 1, 1, 0)] });
    holdClock();
    RoleM.I.d.FuncOpenTime = `11052:${Now() + 60}|11053:0|14520:${Now() - 1}`;
    expect(listed()).toEqual(['101:0', '102:0', '301:0', '307:1']);
    expect(SetM.I.tasks.GamAstCfg()[0].List[0].LimitTime).toBe(60);
    expect(chosen()).toEqual([[307, 1, 1, 0]]);
    expect(SetM.I.tasks.addGamAstList.map(({ AddTogLi }) => AddTogLi?.Params)).toEqual([[1, 1, 0]]);
  });
});

describe('hosting', () => {
  it('tells a refusal, and runs from the start reply to the stop reply', () => {
    const panel = { _startState: true, closePan() {} };
    registerComponents({ GamAst });
    vi.spyOn(GamAst, 'I', 'get').mockReturnValue(panel);
    E.I.onNE(ProtoId.S2CStartHelper_ID, { Tag: 2 });
    SetN.I.s_helpNext();
    expect(toasts.join()).toContain(Config.I.getMsgS(2));

    E.I.onNE(ProtoId.S2CStartHelper_ID, { Tag: 0 });
    SetN.I.s_helpNext();
    E.I.onNE(ProtoId.S2CStopHelper_ID, { Tag: 0 });
    SetN.I.s_helpNext();
    expect(sent(ProtoId.C2SGetHelperNext_ID)).toHaveLength(1);
  });

  it.each([
    ['confirmBtnNode', false, [1], 1],
    ['confirmBtnNode', true, [], 1],
    ['cancelBtnNode', false, [2], 0],
    ['closeBtnNode', false, [2], 0],
  ] as const)('asks before it is left: %s, fighting %s', async (button, fighting, expected, stops) => {
    const answers: number[] = [];
    SetM.I.AutoHelperState = true;
    RoleM.I.isFighting = fighting;
    SetM.I.stopAutoHelper((answer) => answers.push(answer), true);
    await press(button);
    expect(answers).toEqual(expected);
    expect(sent(ProtoId.C2SStopHelper_ID)).toHaveLength(stops);
    expect(toasts).toEqual(fighting ? ['正在战斗中，无法退出场景'] : []);
  });

  it('lays a mask only while it runs, which goes when the player stops it', async () => {
    const scene = GmMgr.I.defaultUI;
    SetM.I.showAutoMask(scene, true);
    expect(scene.children).toEqual([]);
    SetM.I.AutoHelperState = true;
    for (const where of [0, 1]) SetM.I.showAutoMask(scene, true, where);
    for (const button of ['cancelBtnNode', 'confirmBtnNode'] as const) {
      expect(scene.children.map((child) => child.active)).toEqual([true]);
      touches.tap(scene.children[0]);
      await press(button);
    }
    expect(scene.children[0].active).toBe(false);
  });

  it.each([
    ['an instance team', 5, 0, 'leave 5'],
    ['the own dream-land team', 0, 77, 'disband'],
    ["another's dream-land team", 0, 78, 'exit'],
  ])('starts after leaving %s', async (_, InstanceTeamId, leader, expected) => {
    const calls: string[] = [];
    RoleM.I.d.InstanceTeamId = InstanceTeamId;
    RoleM.I.setUserID(77);
    vi.spyOn(CTeamN.I, 'c_LeaveTm').mockImplementation((id) => calls.push(`leave ${id}`));
    const Users = [new Msg.IllusionMember({ UserId: leader, TeamRole: 1 })];
    DrmLndM.I.MyTeamDt = new Msg.S2CIllusionMyTeam({ Team: new Msg.IllusionTeam({ TeamId: 1, Users }) });
    vi.spyOn(DrmLndN.I, 'c_DelTeam').mockImplementation(() => calls.push('disband'));
    vi.spyOn(DrmLndN.I, 'c_ExitTeam').mockImplementation(() => calls.push('exit'));
    SetM.I.tasks.setSevGamAstcfg([{ Id: 101, FuncId: 11052, Name: '', CfgParam: [], Status: 1 }]);
    E.I.onNE(ProtoId.S2CHelperTips_ID, { TipsType: 1 });
    await press('confirmBtnNode');
    expect(calls).toEqual([expected]);
    expect(sent(ProtoId.C2SStartHelper_ID)).toMatchObject([{ Cfg: [{ Id: 101 }] }]);
  });
});

it('has a display switch in force before figures are dressed anew, and stores all sixteen for low performance', () => {
  const seen: boolean[] = [];
  E.I.addE(EId.On_RoleAttr_Change, () => seen.push(AiaCfg.I.setting(STEPB.PBCW)), SetN.I);
  void SetM.I;
  RoleM.I.setUserInfo(toAttrLists({ PingBi_OwnPet: 1 }));
  expect(seen).toEqual([true]);

  SetM.I.allClose(true, true);
  expect([AiaCfg.I.setting(STEPB.PBOP), sent(ProtoId.C2SSetAttrInt_ID)]).toEqual([true, []]);
  SetM.I.allClose(false);
  const ids = sent(ProtoId.C2SSetAttrInt_ID).map(({ AttrId }) => AttrId - 12600);
  expect(ids.sort((a, b) => a - b)).toEqual([3, 4, 5, 6, 8, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21]);
  expect(AiaCfg.I.setting(STEPB.PBCW)).toBe(false);
});

it('finds the worn frame, and adds up the stars of the owned ones', () => {
  RoleM.I.setUserSkinInfo([1, 2].map((index) => ({ Id: FIRST_FRAME + index, L: index, W: index - 1 })));
  expect(SetM.I.gtUsed(PortraitSkin.HeadFrame)?.Id).toBe(FIRST_FRAME + 2);
  expect(SetM.I.txAfig(PortraitSkin.HeadFrame)).toEqual([60, 600, 30]);
});

it.each([
  [2, 'img_star1', 'star1'],
  [27, 'star2', 'img_star5'],
  [37, 'img_star7', 'img_star7'],
])('draws star level %i', (level, second, third) => {
  const row = new Node();
  const stars = [2, 3].map((number) => new Node(`SpriteStar${number}`).addComponent(Sprite));
  for (const star of stars) row.addChild(star.node);
  SetM.I.stSBL(level, row);
  expect(stars.map((star) => star.__p__)).toEqual([`i/com/b/${second}`, `i/com/b/${third}`]);
});
