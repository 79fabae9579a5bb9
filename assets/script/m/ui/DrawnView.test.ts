/*
 * Checks that the headless watch reports a message or an event only when it comes from inside a
 * view's `draw`. The same two calls run first on their own, then through `draw`, and both runs
 * write to one list of findings.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { watchDrawings } from '#tests/support/drawings';
import { loadSchema } from '#tests/support/schema';
import { watchDrawing } from '#tools/headless/Drawing';
import { Swaps } from '#tools/headless/Swaps';
import { ProtoId } from '#types/proto';
import { DrawnView } from './DrawnView';

class Rash extends DrawnView {
  draw(): void {
    this.act();
  }

  act(): void {
    NetMgr.I.sendMessage(ProtoId.C2SPing_ID);
    E.I.onE(EId.On_Net_Open);
  }
}

test('the headless game tells of a view that acts while it draws', () => {
  const findings: string[] = [];
  const swaps = new Swaps();
  onTestFinished(() => swaps.restore());
  Config.I.initProto(loadSchema().descriptor);
  watchDrawings(Rash);
  watchDrawing(swaps, (finding) => findings.push(finding));
  const view = new Node().addComponent(Rash);
  // Outside `draw` the same send and event must leave the list empty, so the later findings come
  // from drawing alone.
  view.act();
  expect(findings).toEqual([]);
  view.draw();
  expect(findings).toEqual([
    expect.stringContaining('Rash.draw sends C2SPing'),
    expect.stringContaining('Rash.draw raises On_Net_Open'),
  ]);
});
