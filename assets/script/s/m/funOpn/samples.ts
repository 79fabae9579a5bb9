import type { Samples } from '#m/ui/samples';
import { DailyTab } from '#s/m/daily/ids';
import { Daily } from '#s/m/daily/v/Daily';
import { StageFn } from '#s/m/stage/ids';
import { FlyIcn } from './FlyIcn';

export default {
  FlyIcn: {
    open: () => FlyIcn.show(StageFn.wheel),
    needs: 'game',
    except: [{ kind: 'stale', at: 'FlyIcn/anim', because: 'it waits for its turn' }],
  },
  FunOpen: { open: () => Daily.Show(DailyTab.preview), query: { level: 25 } },
} satisfies Samples;
