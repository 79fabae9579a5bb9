import type { Feature } from '#s/reg/Feature';
import { SkillN } from './SkillN';

export default { packets: () => [SkillN.I] } satisfies Feature;
