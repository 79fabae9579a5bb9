/*
 * Raises events on the bus and compares what was heard, and in which order. The first two tests
 * build a bus of their own; the last goes through the shared `E.I`, where the model and the
 * service register themselves in `init`.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { E } from '#m/net/E';
import { EId, keyed } from '#m/net/EId';
import { dropAll, lasting, single } from '#m/uts/single';

const id = EId.On_Game_Hide;
afterEach(() => vi.restoreAllMocks());

it('lets listeners come and go during a raise: none skipped, none twice', () => {
  const bus = new E();
  const calls: string[] = [];
  const late = () => calls.push('late');
  const removed = () => calls.push('removed');
  const restless = () => {
    calls.push('restless');
    bus.remE(id, restless);
    bus.addE(id, restless);
    bus.remE(id, removed);
    bus.addE(id, late);
  };
  bus.addE(id, restless);
  bus.addE(id, restless);
  bus.addE(id, () => calls.push('next'));
  bus.addE(id, removed);
  // The walk starts with three entries. `removed` is marked before its turn and skipped. The new
  // `restless` entry is passed over because its earlier one has already run, while `late` had no
  // earlier entry and is called.
  bus.onE(id, true);
  expect(calls).toEqual(['restless', 'next', 'late']);
});

it('passes over dead targets, listeners that throw and other keys', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const bus = new E();
  const heard = vi.fn();
  const alive = { node: { isValid: true } };
  bus.addE(id, heard, { node: { isValid: false } });
  bus.addE(id, () => JSON.parse('{'));
  bus.addE(id, heard, alive);
  bus.addE(keyed(id, 1), heard);
  bus.onE(id, true);
  expect(heard.mock.contexts).toEqual([alive]);
  expect(log).toHaveBeenCalledWith('onE1:', expect.stringContaining('SyntaxError'));
});

it('takes a dropped singleton off the bus and leaves a lasting one on it', () => {
  const heard: string[] = [];
  class Model {
    init() {
      E.I.addE(id, this.hear, this);
      E.I.addNE(7 as never, this.hear, this);
    }
    hear() {
      heard.push(this.constructor.name);
    }
  }
  class Service {
    init() {
      E.I.addE(id, () => heard.push('Service'), this);
    }
  }
  const first = single(Model);
  lasting(Service);
  dropAll();
  expect(single(Model)).not.toBe(first);
  E.I.onE(id, true);
  E.I.onNE(7 as never, {});
  // Both models push the same name, so a listener left behind by the first would show up as one
  // more 'Model'. One entry comes from the client event, the other from the message.
  expect(heard).toEqual(['Service', 'Model', 'Model']);
});
