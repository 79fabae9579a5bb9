import { CommonNet } from '#s/com/CommonNet';
import type { Feature } from '#s/reg/Feature';
import { BatM } from './BatM';
import { BatRtL } from './BatRtL';
import { BatRtN } from './BatRtN';

export default {
  models: () => [CommonNet.I, BatM.I, BatRtL.I],
  packets: () => [BatRtN.I],
} satisfies Feature;
