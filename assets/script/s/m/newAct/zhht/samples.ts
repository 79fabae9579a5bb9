import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { AccountAct } from './ids';

const query = { veteran: 1, kitLogin: '{"bindPhoneState":1}' };

export default {
  ZHHT: { query, open: () => openActivity(AccountAct.phone) },
  FocusMp: { query, open: () => openActivity(AccountAct.follow) },
  ZHHT1: { query: { ...query, follow: 0 }, open: () => openActivity(AccountAct.phoneOnly) },
  SwhPlf: {
    query,
    open: () => openActivity(AccountAct.transfer),
    except: [{ kind: 'dead', at: 'copy', because: "the clipboard is the browser's" }],
  },
} satisfies Samples;
