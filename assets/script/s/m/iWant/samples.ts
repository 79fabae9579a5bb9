import type { Samples } from '#m/ui/samples';
import { WantUI } from './v/WantUI';

export default { WantUI: { query: { veteran: 1 }, open: WantUI.Show } } satisfies Samples;
