import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ITEM } from '#table/items';
import { WEEK_PRIZES, WELFARE } from '#table/welfare';
import { PTTQItData } from './kinds';
import { PTTQFix } from './v/PTTQFix';

const query = { veteran: 1 };
const missed = {
  actId: WELFARE.celebration,
  day: 1,
  itmes: WEEK_PRIZES[2],
  repairItemId: ITEM.jade,
  repairItemNum: 20,
};

export default {
  PTTQPg: { query, open: () => openActivity(WELFARE.celebration) },
  PTTQSPg: { query, open: () => openActivity(WELFARE.sevenDays) },
  PTTQFix: { query, open: () => PTTQFix.Show(Object.assign(new PTTQItData(), missed)) },
} satisfies Samples;
