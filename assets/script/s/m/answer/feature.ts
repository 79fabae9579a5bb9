import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { QUESTIONNAIRE_KIND } from './ids';

/** Questionnaire. */
export default {
  models: () => ActKinds.I.add(QUESTIONNAIRE_KIND, { open: () => Views.Answer.Show() }),
} satisfies Feature;
