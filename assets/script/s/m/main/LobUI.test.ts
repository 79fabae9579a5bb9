import { beforeAll, expect, test, vi } from 'vitest';
import { parseRichText } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { rowsOf } from '#m/cfg/table';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Now } from '#m/uts/serverClock';
import { CCType, ChtM } from '#s/m/newCht/ChtM';
import { SectM } from '#s/m/sect/SectM';
import { loadGameData } from '#tests/support/assets';
import { settle, textsOf } from '#tests/support/screen';
import { Msg, ProtoId } from '#types/proto';
import { FUNCTION } from './functionIds';
import { LobbyUIGroup, sceneGroupOf } from './LobbyUIGroup';
import { LobUI } from './LobUI';
import { LobyCt } from './LobyCt';
import { addFunctions, endFight, enterMap, FIELD, pass, showLobby, shown, startFight } from './lobby.fixture';
import { AniPrk } from './v/park/AniPrk';

beforeAll(loadGameData);

const SCENES = /^p\/m\/(boss|fuBen|Gang)\//;
const lobby = () => LobUI.I as LobUI;

test('the three views give the marks that the login waits for', async () => {
  const open = vi.fn();
  DragonBall.I.AddConfig('test', [DragonBallId.LobUI, DragonBallId.TopUI, DragonBallId.BottomUI], open);
  const { sent } = await showLobby();
  expect(open).toHaveBeenCalledOnce();
  expect(sent(ProtoId.C2SStagePrize_ID)).toHaveLength(1);
  expect(shown('btnGKa')).toBeDefined();
});

test.each([
  [2012, LobbyUIGroup.multiplayer_boss],
  [2024, LobbyUIGroup.multiplayer_boss],
  [2555, LobbyUIGroup.XSD],
  [2566, LobbyUIGroup.XSD],
  [2611, LobbyUIGroup.TTBoss],
  [2621, LobbyUIGroup.BOSSMJ],
  [2565, undefined],
])('map %i has the group %s', (mapId, group) => {
  expect(sceneGroupOf(mapId)?.group).toBe(group);
});

test('a fight hides the controls, also those of a map entered meanwhile, and its end brings them back', async () => {
  await showLobby({ guests: SCENES });
  startFight();
  expect([shown('btnGKa'), lobby().lastUI]).toEqual([undefined, LobbyUIGroup.default]);
  endFight();
  expect(shown('btnGKa')).toBeDefined();

  startFight();
  enterMap(2400);
  expect(shown('guest')).toBeUndefined();
  endFight();
  expect(shown('guest')?.parent?.name).toBe('fbNode2400');
  expect([shown('btnGKa'), shown('zhanLi')]).toEqual([undefined, undefined]);
});

test('a second after the last map change only its group is left, even where two groups share a layout', async () => {
  await showLobby({ guests: SCENES });
  enterMap(2311);
  pass(0.6);
  enterMap(2312);
  pass(0.6);
  expect(lobby().UIOther.childrenCount).toBe(2);
  pass(0.5);
  expect([...lobby().UIGroups.keys()]).toEqual([LobbyUIGroup.default, LobbyUIGroup.FuBenTX]);
  expect(shown('guest')?.parent?.name).toBe('fbNode2312');
});

test.each([
  [false, 1],
  [true, 0],
])('back on a field map (iOS: %s) %i scene groups are kept', async (isIOS, kept) => {
  await showLobby({ guests: SCENES });
  vi.spyOn(GmCfg.I, 'isIOS', 'get').mockReturnValue(isIOS);
  enterMap(2004);
  enterMap(FIELD);
  pass(1.1);
  expect(lobby().UIOther.childrenCount).toBe(kept);
  expect(shown('btnGKa')).toBeDefined();
});

test('only the kinds of fight that ask for it show the wait for the next one', async () => {
  await showLobby();
  const duel = rowsOf(Config.I.Cfg_FightScene_Data).find(({ FBType }) => FBType === String(BATTLE_TYPE.QieCuo));
  Object.assign(duel ?? {}, { ShowFightCD: 1 });
  const fight = (T: BATTLE_TYPE) => {
    startFight({ T, NextCanFightTimestamp: Now() + 5 });
    endFight();
    return textsOf(lobby().cooldown);
  };
  expect(fight(BATTLE_TYPE.STAGE_BOSS)).toEqual([]);
  expect(fight(BATTLE_TYPE.QieCuo)).toEqual(['5秒后可再次战斗']);
  pass(7);
  expect(shown('cooldown')).toBeUndefined();
});

test('a second catch notice stops the first and takes its place', async () => {
  addFunctions(FUNCTION.catchNotice);
  await showLobby();
  const holder = lobby().node.need('UI/AniPrkNode');
  const catches = async (Nick: string) => {
    SectM.I.park.AniPrkCthT = { World: '', Nick, Pet2: new Msg.Pet2({ IId: 7004 }) };
    E.I.onE(EId.On_S2CAniPrkCthT);
    await settle();
  };
  E.I.onE(EId.On_S2CAniPrkCthT);
  await settle();
  expect(holder.children, 'none is pending').toEqual([]);

  await catches('甲');
  await catches('乙');
  pass(0.4);
  expect(holder.children.map((node) => node.need('', AniPrk).lbl_desc.string)).toEqual([expect.stringContaining('乙')]);
});

test('markup in a nick or a chat line is shown as it was typed', async () => {
  await showLobby();
  const line = { nick: '<b>', text: "<img src='x' click='colse'/>" };
  ChtM.I.NewMsg(new Msg.ChatMsg({ ChannelId: CCType.CCT_World, SenderNick: line.nick, Content: line.text }), true);
  const spans = parseRichText(LobyCt.I?.texts[0].string ?? '');
  expect(spans.map((span) => span.text).join('')).toBe(`${line.nick}:${line.text}`);
});
