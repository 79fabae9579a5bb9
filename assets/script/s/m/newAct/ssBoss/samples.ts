import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { BEAST } from '#table/ssBoss';

const at = (time: string) => ({
  query: { veteran: 1, now: `2025-06-11T${time}` },
  open: () => openActivity(BEAST.page),
});

export default { SSBOSS: at('12:00'), SSBOSSFled: at('17:50') } satisfies Samples;
