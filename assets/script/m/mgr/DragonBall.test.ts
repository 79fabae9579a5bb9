import { expect, it, vi } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { DragonBall, DragonBallId, LOGIN_BARRIER } from './DragonBall';

const { LobUI, TopUI } = DragonBallId;

it('runs a barrier once, when the marks given since it was armed are all in', () => {
  const barriers = new DragonBall();
  const hide = vi.fn();
  const progress = vi.fn();
  E.I.addE(EId.On_Barrier_Progress, progress);
  barriers.AddConfig(LOGIN_BARRIER, [TopUI, LobUI], hide);
  barriers.AddOne(LobUI, true);
  barriers.AddConfig(LOGIN_BARRIER, [TopUI, LobUI], hide);
  barriers.AddOne(TopUI, true);
  expect(progress).toHaveBeenLastCalledWith('龙珠:{"1":false,"3":true}');
  barriers.AddOne(LobUI);
  expect([barriers.CheckName(LOGIN_BARRIER), hide.mock.calls.length]).toEqual([true, 0]);
  barriers.CallDragon();
  barriers.CallDragon();
  expect([barriers.CheckName(LOGIN_BARRIER), hide.mock.calls.length]).toEqual([false, 1]);
});

it('survives functions that throw, mark again and arm themselves again', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const barriers = new DragonBall();
  const ran: string[] = [];
  barriers.AddConfig('throws', [LobUI], () => JSON.parse('{'));
  barriers.AddConfig('marks', [LobUI], () => {
    ran.push('marks');
    barriers.AddOne(LobUI, true);
  });
  barriers.AddConfig('arms', [LobUI], () => barriers.AddConfig('arms', [TopUI], () => ran.push('again')));
  barriers.AddOne(LobUI, true);
  barriers.AddOne(TopUI, true);
  expect(ran).toEqual(['marks', 'again']);
});
