import type { Samples } from '#m/ui/samples';
import { showPlayer } from './info/showPlayer';

export default { PInfUI: { query: { veteran: 1 }, open: () => showPlayer(200_003) } } satisfies Samples;
