import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { QUESTIONNAIRE, WELFARE } from '#table/welfare';
import { Ask } from './v/Ask';

const query = { veteran: 1 };

export default {
  Answer: { query, open: () => openActivity(WELFARE.questions) },
  Ask: { query, open: () => Ask.Show(QUESTIONNAIRE) },
} satisfies Samples;
