import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { CrSrRk } from './v/CrSrRk';
import { ExmCPs } from './v/ExmCPs';
import { SecRwd } from './v/SecRwd';

const query = { veteran: 1, extreme: 4, now: '2025-06-11T12:00' };
const except = [{ kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' }];

export default {
  ExmChl: { query, except, open: () => BossP.Show(2) },
  CrSrRk: { query, open: () => CrSrRk.Show() },
  CrSrRkSects: { query, open: () => CrSrRk.Show(1) },
  ExmCPs: { query, open: ExmCPs.Show },
  SecRwd: { query, open: SecRwd.Show },
  ExChBt: {
    query: { ...query, map: 2400 },
    except: [
      ...except,
      { kind: 'dead', at: 'rankPanel/leader', because: 'nobody leads before the first blow' },
      { kind: 'leak', at: 'prefabUses', because: 'strolling allies load a sheet for each new direction' },
    ],
    look: ['ExChBt'],
    open: () => {},
  },
} satisfies Samples;
