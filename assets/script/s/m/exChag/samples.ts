import { GmCfg } from '#m/cfg/GmCfg';
import type { Samples } from '#m/ui/samples';
import { GiftTab } from './ids';
import { AllGft } from './v/AllGft';
import { GoldEg } from './v/GoldEg';

/** Only some platforms have this tab, so the game passes for one of them. */
function showDiamonds(): void {
  Object.defineProperty(GmCfg.I, 'os_IOSPayOrTTGame', { value: true, configurable: true });
  AllGft.Show(GiftTab.diamonds);
}

export default {
  Rechrg: { needs: 'game', open: () => AllGft.Show() },
  GDchrg: { query: { veteran: 1 }, open: showDiamonds },
  GoldEg: { query: { veteran: 1 }, open: GoldEg.Show },
} satisfies Samples;
