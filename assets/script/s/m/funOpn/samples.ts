import type { Samples } from '#m/ui/samples';
import { FUNCTION } from '#s/m/main/functionIds';
import { FlyIcn } from './FlyIcn';

export default { FlyIcn: { open: () => FlyIcn.show(FUNCTION.wheel), needs: 'game' } } satisfies Samples;
