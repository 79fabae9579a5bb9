import { beforeAll, expect, test, vi } from 'vitest';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { RoleFn } from '#s/m/role/ids';
import type { ActEntry } from '#s/uts/plugs';
import { plug } from '#s/uts/plugs.fixture';
import { loadGameData } from '#tests/support/assets';
import { ActState, listedActivities, TimeActId } from './activityRules';
import { EasyBt } from './EasyBt';
import { FUNCTION } from './functionIds';
import { LobbyPlugs } from './LobbyPlugs';
import { addFunctions, enterMap, Guest, pass, setRole, showLobby, shown, tap } from './lobby.fixture';
import { UIR2 } from './UIR2';

beforeAll(loadGameData, 60_000);

const entry = (clientId: number, state = ActState.On, openTime = '12:00'): ActEntry => ({
  clientId,
  state,
  openTime,
  cdTime: 0,
  name: '',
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
  await showLobby({ guests: /ActNIn/ });
  const { nde_actCnt: list, nde_Bg, nde_Main } = UIR2.I as UIR2;
  const shownIds = (nodes: typeof nde_Main) => nodes.children.filter((row) => row.active).map((row) => row.clientId);
  for (const [count, height, scrolls] of [
    [13, 620, true],
    [12, 620, false],
    [1, 170, false],
    [0, 20, false],
  ] as const) {
    const ids = Array.from({ length: count }, (_, index) => index + 1);
    plug('calendar', { showAct: () => ids.map((id) => entry(id)), yjRed: false });
    E.I.onE(EId.On_Activity_Show);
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
  { what: 'an ordinary activity', told: [2] },
  { what: 'one whose function is closed', activity: { ClientFuncId: FUNCTION.sect }, told: [] },
  { what: 'one that fails its own check', activity: { ActId: 2 }, told: [] },
  { what: 'a ladder row', activity: { ActType: TimeActId.TianTi_Type }, told: [] },
  { what: 'any on an instance map', mapId: 201, told: [] },
])('pushed twice, $what has popups told $told times', async ({ activity, mapId, told }) => {
  addFunctions(FUNCTION.calendar);
  await showLobby({ guests: /ActPsh/ });
  if (mapId) enterMap(mapId);
  const row = { ActId: 1, ActType: 1, ClientFuncId: RoleFn.window, ...activity };
  E.I.onE(EId.On_Activity_Popup, row);
  E.I.onE(EId.On_Activity_Popup, row);
  expect(GmMgr.I.topUI.children.map((popup) => popup.getComponent(Guest)?.told.length)).toEqual(told);
});

test('notice buttons come with their news and lead there', async () => {
  await showLobby();
  const jump = vi.spyOn(Link.I, 'To').mockReturnValue(true);
  const notices = () => EasyBt.I?.node.children.filter((button) => button.active).map(({ name }) => name);
  expect(notices()).toEqual([]);

  LobbyPlugs.I.due.Bt_BaoM = () => true;
  E.I.onE(EId.On_NBAState);
  E.I.onE(EId.On_New_MiYu, 1);
  setRole({ Auction_BeOvertaken: '1400|7' });
  expect(notices()).toEqual(['btn_pilTalk', 'Bt_BaoM', 'paiBtn']);
  tap('Bt_BaoM');
  tap('paiBtn');
  E.I.onE(EId.On_New_MiYu, 0);
  expect([jump.mock.calls, notices()]).toEqual([[[FUNCTION.tournament], ['1400']], ['paiBtn']]);
  setRole({ Auction_BeOvertaken: '' });
  expect(shown('paiBtn')).toBeUndefined();
});
