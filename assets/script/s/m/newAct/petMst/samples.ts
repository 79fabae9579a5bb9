import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { PET_MASTER } from '#table/petMaster';

export default {
  PetMst: {
    query: { veteran: 1, day: 85 },
    open: () => openActivity(PET_MASTER),
    except: [{ kind: 'dead', at: '初识灵宠', because: 'its tasks are on the page already' }],
  },
} satisfies Samples;
