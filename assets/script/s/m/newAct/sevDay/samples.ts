import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { OPENING } from '#table/openingActs';

export default {
  SevDay: {
    query: { veteran: 1, day: 3 },
    open: () => openActivity(OPENING.sevenDays),
    except: [{ kind: 'stale', at: 'content/task', because: 'the player stays on the day that he reads' }],
  },
} satisfies Samples;
