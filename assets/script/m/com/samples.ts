/*
 * Opens PayType with sample goods, handed over as a JSON string.
 */
import { PayType } from '#m/com/PayType';
import type { Samples } from '#m/ui/samples';

export default {
  PayType: { open: () => PayType.Show({ data: JSON.stringify({ goods_name: '至尊月卡礼包', price: 1990 }) }) },
} satisfies Samples;
