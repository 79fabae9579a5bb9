import type { Samples } from '#m/ui/samples';
import { loginGainAlert } from './v/loginGainAlert';

export default {
  loginGift: { query: { gift: 1 }, open: () => loginGainAlert.Show(), look: ['loginGift'] },
} satisfies Samples;
