import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { dropAll, single } from '#m/uts/single';
import { loadGameData } from '#tests/support/assets';
import { ProtoId, type S2CStageFight } from '#types/proto';
import { MsgToast } from './MsgToast';
import { NetBse } from './NetBse';
import { ANSWER_WITHIN_MS, OpenRequests, type Outcomes } from './OpenRequests';

class Fights extends NetBse {
  hearLate(): void {
    this.hear(ProtoId.S2CStageFight_ID, () => log.push('late'));
  }

  fight(outcomes: Outcomes<S2CStageFight> = noted): boolean {
    return this.ask(ProtoId.C2SStageFight_ID, {}, outcomes);
  }
}

const net = new Fights();
const FAILED = '操作失败，请稍后再试';
let log: string[];
const noted = { done: () => log.push('done'), refused: (tag: number) => log.push(`refused ${tag}`) };
const reply = (Tag: number) => E.I.onNE(ProtoId.S2CStageFight_ID, { Tag });

beforeAll(loadGameData);
beforeEach(() => {
  log = [];
  vi.useFakeTimers();
  vi.spyOn(NetMgr.I, 'sendMessage').mockImplementation(() => void log.push('sent'));
  vi.spyOn(MsgToast, 'ShowWithColor').mockImplementation((text) => void log.push(text));
});
afterEach(() => {
  dropAll();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['an agreement', () => reply(0), ['done']],
  ['a refusal', () => reply(4), ['货币不足', 'refused 4']],
  ['a refusal that the table lacks', () => reply(-9), [FAILED, 'refused -9']],
  ['silence', () => vi.advanceTimersByTime(ANSWER_WITHIN_MS), ['refused -Infinity', 'done']],
  ['a restart', dropAll, []],
])('a request goes out once, and %s frees it for good', (_, happen, outcome) => {
  const listeners = E.I.listenerCount;
  expect([net.fight(), net.fight(), net.isAsking(ProtoId.C2SStageFight_ID)]).toEqual([true, false, true]);
  happen();
  reply(0);
  vi.advanceTimersByTime(ANSWER_WITHIN_MS);
  expect(log).toEqual(['sent', ...outcome]);
  expect([net.isAsking(ProtoId.C2SStageFight_ID), E.I.listenerCount]).toEqual([false, listeners]);
});

test('a request made by an outcome waits for a reply of its own', () => {
  net.fight({ done: () => net.fight({ ...noted, quiet: true }) });
  reply(0);
  expect(log).toEqual(['sent', 'sent']);
  reply(4);
  expect(log).toEqual(['sent', 'sent', 'refused 4']);
});

test('what changes by a request ends its wait, and a reply that follows is not for the next one', () => {
  const listeners = E.I.listenerCount;
  const fight = () => net.fight({ ...noted, repeats: true, alsoBy: [ProtoId.S2CRoleInfo_ID] });
  const change = () => E.I.onNE(ProtoId.S2CRoleInfo_ID, {} as never);
  fight();
  fight();
  change();
  reply(0);
  reply(4);
  expect(log).toEqual(['sent', 'sent', 'done', '货币不足', 'refused 4']);

  fight();
  change();
  fight();
  reply(4);
  vi.advanceTimersByTime(ANSWER_WITHIN_MS);
  expect(log.slice(5)).toEqual(['sent', 'done', 'sent', '货币不足', 'refused 4']);
  expect(E.I.listenerCount).toBe(listeners);
});

test('a handler or an outcome that throws keeps neither the others nor the request from the reply', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  class Faulty extends NetBse {
    override init(): void {
      this.hearDone(ProtoId.S2CStageFight_ID, () => JSON.parse('{'));
      this.hearDone(ProtoId.S2CStageFight_ID, this.heard);
    }
    heard(): void {
      log.push(this.constructor.name);
    }
  }
  class Other extends Faulty {}
  for (const type of [Faulty, Other]) single(type);
  net.fight();
  reply(0);
  net.fight();
  reply(4);
  expect(log).toEqual(['sent', 'Faulty', 'Other', 'done', 'sent', '货币不足', 'refused 4']);
  expect(errors).toHaveBeenCalledTimes(2);

  net.fight({ done: () => JSON.parse('{') });
  new Fights().hearLate();
  log = [];
  reply(0);
  expect(log).toEqual(['Faulty', 'Other', 'late']);
});

test('a reply is stored before it is told of, and a refusal reaches only who hears all', () => {
  const swept = ProtoId.S2CJJCSweep_ID;
  class Sweeps extends NetBse {
    override init(): void {
      this.relay(swept, EId.On_Login_Success, ({ Coin1Prize }) => log.push(`${Coin1Prize} stored`));
      this.hearDone(swept, EId.On_JJC_Sweep);
      this.hear(swept, ({ Tag }) => log.push(`heard ${Tag}`));
    }
  }
  single(Sweeps);
  E.I.addE(EId.On_Login_Success, () => log.push('told'), net);
  E.I.addE(EId.On_JJC_Sweep, ({ Coin1Prize }) => log.push(`${Coin1Prize} handed on`), net);
  for (const Tag of [4, 0]) E.I.onNE(swept, { Tag, Coin1Prize: 5 } as never);
  E.I.remAll(net);
  expect(log).toEqual(['heard 4', '5 stored', 'told', '5 handed on', 'heard 0']);
});

test('what is bought goes out once until its reply, other goods at once, and a step with every tap', () => {
  const sent = () => vi.mocked(NetMgr.I.sendMessage).mock.calls.length;
  const buy = (GoodsId: number) => OpenRequests.I.ask(ProtoId.C2SShopBuy_ID, { GoodsId, Num: 1 });
  expect([buy(1), buy(1), buy(2), sent()]).toEqual([true, false, true, 2]);

  const steps: number[] = [];
  const step = (Part: number) => {
    const done = () => steps.push(Part);
    OpenRequests.I.ask(ProtoId.C2SEquipStrength_ID, { Part }, { done, repeats: true });
  };
  for (const part of [1, 1, 2]) step(part);
  for (let answer = 0; answer < 3; answer++) E.I.onNE(ProtoId.S2CEquipStrength_ID, { Tag: 0 } as never);
  expect([steps, sent()]).toEqual([[1, 1, 2], 5]);
});
