import { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import type { Sample, Samples, Unopened } from '#m/ui/samples';
import { playWearRing } from '#s/com/item/wearRing';
import { gearId } from '#table/items';

const standing = (view: string, query: Sample['query'] = {}): Sample => ({ query, open() {}, look: [view] });

function showWearRing(): void {
  const holder = new Node('wearRing');
  GmMgr.I.topUI.addChild(holder);
  playWearRing(holder, [gearId(0, 1, 3)], holder);
}

export default {
  LobUI: standing('LobUI'),
  Top1: standing('Top1'),
  Bottom1: standing('Bottom1'),
  LobUIVeteran: standing('LobUI', { veteran: 1 }),
  Bottom1Veteran: standing('Bottom1', { veteran: 1 }),
  GetEqp: { needs: 'game', open: showWearRing },
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/main/BufTp2': 'belongs to the fights of a season or a ladder',
  'p/m/main/com/FlowEq': 'rises for a moment when a piece of the best quality drops',
  'p/m/player/speech': 'a bubble on the map; the road through the town shows it',
  'p/m/fightUI/fightBG': 'the ground of a field fight, without text or button',
};
