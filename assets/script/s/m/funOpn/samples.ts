import type { Samples } from '#m/ui/samples';
import { StageFn } from '#s/m/stage/ids';
import { FlyIcn } from './FlyIcn';

export default { FlyIcn: { open: () => FlyIcn.show(StageFn.wheel), needs: 'game' } } satisfies Samples;
