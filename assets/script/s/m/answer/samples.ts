import type { Samples } from '#m/ui/samples';
import { QUESTIONNAIRE } from '#table/welfare';
import { Answer } from './v/Answer';
import { Ask } from './v/Ask';

const query = { veteran: 1 };

export default {
  Answer: { query, open: () => Answer.Show() },
  Ask: { query, open: () => Ask.Show(QUESTIONNAIRE) },
} satisfies Samples;
