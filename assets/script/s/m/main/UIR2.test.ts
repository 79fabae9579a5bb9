import { beforeAll, expect, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ActNtM } from '#s/m/actNte/ActNtM';
import { type ActShowIt, ActState, TimeActId } from '#s/m/actNte/kinds';
import { ChtM } from '#s/m/newCht/ChtM';
import { CCType } from '#s/m/newCht/kinds';
import { RoleFn } from '#s/m/role/ids';
import { loadGameData } from '#tests/support/assets';
import { settle } from '#tests/support/screen';
import { Msg } from '#types/proto';
import { listedActivities } from './activityRules';
import { EasyBt } from './EasyBt';
import { FUNCTION } from './functionIds';
import { LobbyPlugs } from './LobbyPlugs';
import { addFunctions, enterMap, pass, setRole, showLobby, shown, tap } from './lobby.fixture';
import { UIR2 } from './UIR2';

beforeAll(loadGameData);

const entry = (clientId: number, state = ActState.On, openTime = '12:00'): ActShowIt => ({
  clientId,
  state,
  openTime,
  cdTime: 0,
  name: '',
  priority: 0,
  icon: 'icon_market',
});

test('running activities come first, later hours before earlier ones, minutes not counting', () => {
  const today = [
    entry(1, ActState.NotOpen, '23:00'),
    entry(2, ActState.On, '12:10-13:00'),
    entry(3, ActState.On, '12:30'),
    entry(4, ActState.On, '20:00'),
    entry(5, ActState.Limit),
    entry(6, ActState.Closed),
    entry(FUNCTION.godsWar),
    entry(FUNCTION.dragonVein),
  ];
  expect(listedActivities(today).map(({ clientId }) => clientId)).toEqual([4, 2, 3, 1]);
});

test('the list fits its entries, and scrolls from the thirteenth on', async () => {
  addFunctions(FUNCTION.calendar);
  await showLobby();
  const { nde_actCnt: list, nde_Bg, nde_Main } = UIR2.I as UIR2;
  const shownIds = (nodes: typeof nde_Main) => nodes.children.filter((row) => row.active).map((row) => row.clientId);
  for (const [count, height, scrolls] of [
    [13, 620, true],
    [12, 620, false],
    [1, 170, false],
    [0, 20, false],
  ] as const) {
    const ids = Array.from({ length: count }, (_, index) => index + 1);
    vi.spyOn(ActNtM.I, 'showAct').mockReturnValue(ids.map((id) => ({ ...entry(id), cdTime: 600 })));
    E.I.onE(EId.On_Activity_Show);
    await settle();
    expect([list.node.height, nde_Bg.height, list.enabled]).toEqual([height, height + 20, scrolls]);
    expect([shownIds(nde_Main), shownIds(list.node.need('view/content'))]).toEqual([ids.slice(0, 1), ids]);
    Object.assign(list.node.parent ?? {}, { active: true });
    pass(0.1);
    const [first] = list.node.need('view/content').children;
    if (count > 0)
      expect(Math.abs(list.node.toWorld().y - first.toWorld().y - 80), 'the first row is at the top').toBeLessThan(10);
  }
});

test.each([
  { what: 'an ordinary activity', popups: 1 },
  { what: 'one whose function is closed', activity: { ClientFuncId: FUNCTION.sect }, popups: 0 },
  { what: 'one that fails its own check', activity: { ActId: 2 }, popups: 0 },
  { what: 'a ladder row', activity: { ActType: TimeActId.TianTi_Type }, popups: 0 },
  { what: 'any on an instance map', mapId: 201, popups: 0 },
])('pushed twice, $what has $popups popups', async ({ activity, mapId, popups }) => {
  addFunctions(FUNCTION.calendar);
  await showLobby();
  if (mapId) enterMap(mapId);
  LobbyPlugs.I.announces[2] = () => false;
  const row = { ...rowsOf(Config.I.Cfg_Active_Data)[0], ActId: 1, ClientFuncId: RoleFn.window, ...activity };
  E.I.onE(EId.On_Activity_Popup, row);
  E.I.onE(EId.On_Activity_Popup, row);
  await settle();
  expect(GmMgr.I.topUI.children).toHaveLength(popups);
});

test('notice buttons come with their news and lead there', async () => {
  ChtM.I.NewMsg(new Msg.ChatMsg({ ChannelId: CCType.CCT_MiYu, SenderId: 7 }), false);
  await showLobby();
  const jump = vi.spyOn(Link.I, 'To').mockReturnValue(true);
  const notices = () => EasyBt.I?.node.children.filter((button) => button.active).map(({ name }) => name);
  expect(notices(), 'written while the player was away').toEqual(['btn_pilTalk']);

  LobbyPlugs.I.due.Bt_BaoM = () => true;
  E.I.onE(EId.On_NBAState);
  setRole({ Auction_BeOvertaken: '1400|7' });
  expect(notices()).toEqual(['btn_pilTalk', 'Bt_BaoM', 'paiBtn']);
  tap('Bt_BaoM');
  tap('paiBtn');
  E.I.onE(EId.On_New_MiYu, 0);
  expect([jump.mock.calls, notices()]).toEqual([[[FUNCTION.tournament], ['1400']], ['paiBtn']]);
  setRole({ Auction_BeOvertaken: '' });
  expect(shown('paiBtn')).toBeUndefined();
});
