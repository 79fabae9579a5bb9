import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { VOTE, WORSHIPPED } from '#table/campVotes';
import { BJScore } from './v/BJScore';
import { BJYSLg } from './v/BJYSLg';
import { BJYSRk } from './v/BJYSRk';
import { BJYSST } from './v/BJYSST';

const query = { veteran: 1, day: 50 };
const line = '<color=#ffffff><color=#12a710>仙界1服.云中客</c>对瑶池仙子使用了<color=#ff3e40>琼浆玉液</c></c>';

export default {
  BJYS: { query, open: () => openActivity(VOTE.worship) },
  BJScore: { query, open: () => BJScore.Show(VOTE.worship, WORSHIPPED, 75, [1]) },
  BJYSRk: { query, open: () => BJYSRk.Show(VOTE.worship) },
  BJYSST: { query, open: () => BJYSST.Show(VOTE.worship) },
  BJYSLg: {
    query,
    open: () =>
      BJYSLg.Show(
        '【祈福日志】',
        Array.from({ length: 20 }, () => line),
      ),
  },
} satisfies Samples;
