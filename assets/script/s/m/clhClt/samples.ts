import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { CollectAct } from './ids';
import { ClhClt } from './v/ClhClt';

const query = { veteran: 1 };

export default {
  ClhXS: { query, open: () => openActivity(CollectAct.outfit) },
  ClhGL: { query, open: () => ClhClt.Show(1) },
  ClhFX: { query, open: () => ClhClt.Show(2) },
} satisfies Samples;
