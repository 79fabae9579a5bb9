import type { Sample, Samples, Unopened } from '#m/ui/samples';

const standing = (view: string, query: Sample['query'] = {}): Sample => ({ query, open() {}, look: [view] });

export default {
  LobUI: standing('LobUI'),
  Top1: standing('Top1'),
  Bottom1: standing('Bottom1'),
  LobUIVeteran: standing('LobUI', { veteran: 1 }),
  Bottom1Veteran: standing('Bottom1', { veteran: 1 }),
} satisfies Samples;

export const unopened: Unopened = {
  'p/m/main/BufTp2': 'belongs to the fights of a season or a ladder',
  'p/m/main/com/FlowEq': 'rises for a moment when a piece of the best quality drops',
  'p/m/player/speech': 'a bubble on the map; the road through the town shows it',
  'p/m/fightUI/fightBG': 'the ground of a field fight, without text or button',
};
