import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { WELFARE } from '#table/welfare';

const tab = (actId: number) => ({ query: { veteran: 1 }, open: () => openActivity(actId) });

export default { FYYL: tab(WELFARE.signAct), PFLB: tab(WELFARE.yearShop), FndTre: tab(WELFARE.dice) } satisfies Samples;
