import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { EGGS } from '#table/eggs';
import { ZDPrev } from './v/odds/ZDPrev';
import { ZDRatio } from './v/odds/ZDRatio';
import { ZDBK } from './v/ZDBK';
import { ZDM } from './v/ZDM';

const query = { veteran: 1, day: 64 };
const prizes = () => {
  const { PrizeR = [], PrizeL = [] } = ZDM.I.gEggData(0, EGGS) ?? {};
  return [PrizeR, PrizeL] as const;
};

function openAfterShowcase(): void {
  ZDM.I.DJShowState = true;
  openActivity(EGGS);
}

export default {
  ZDUI_showcase: {
    query,
    open: () => openActivity(EGGS),
    except: [{ kind: 'dead', at: 'showcase', because: 'the prize is on show already' }],
  },
  ZDUI: { query, open: openAfterShowcase },
  ZDRatio: { query, open: () => ZDRatio.Show(...prizes()) },
  ZDPrev: { query, open: () => ZDPrev.Show(...prizes()) },
  ZDBK: { query, open: () => ZDBK.Show(EGGS) },
} satisfies Samples;
