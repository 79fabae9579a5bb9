import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { PET_MASTER } from '#table/petMaster';

export default {
  PetMst: { query: { veteran: 1, day: 85 }, open: () => openActivity(PET_MASTER) },
} satisfies Samples;
