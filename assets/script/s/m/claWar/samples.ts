import type { Samples } from '#m/ui/samples';
import { ClaPan } from './v/ClaPan';
import { ClCrTm } from './v/ClCrTm';
import { ClMdTm } from './v/ClMdTm';
import { ClTmBf } from './v/ClTmBf';
import { ClTmLs } from './v/ClTmLs';

const alone = { veteran: 1, provinces: 'last' };
const query = { veteran: 1, clan: 'leader' };

export default {
  ClWrLt: { query: alone, open: () => ClaPan.Show() },
  ClCrTm: { query: alone, open: () => ClCrTm.Show() },
  ClWrDt: { query, open: () => ClaPan.Show() },
  ClTmLs: { query, open: () => ClTmLs.Show() },
  ClTmBf: { query, open: () => ClTmBf.Show({ Members: [1, 2, 3, 4] }) },
  ClMdTm: { query, open: () => ClMdTm.Show({ Name: '青莲诗社', NextChangeNameTime: 0 }) },
} satisfies Samples;
