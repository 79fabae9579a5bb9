import type { Samples } from '#m/ui/samples';
import { openBig } from '#s/uts/openBig';

export default {
  XJZJ: { query: { veteran: 1 }, open: () => openBig('p/m/newAct/xjzj/XJZJ') },
} satisfies Samples;
