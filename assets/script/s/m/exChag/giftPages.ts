import type { Node } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { UI_PH } from '#m/ui/UICfg';
import { GiftTab } from './ids';

interface GiftPage {
  prefabName: string;
  isOpen(): boolean;
  /** Gets the new page before it starts. */
  onloadCall?(page: Node): void;
}

/** The pages of the recharge window, by tab. A tab without an entry is hidden. */
export const giftPages: Partial<Record<number, GiftPage>> = {
  [GiftTab.recharge]: { prefabName: UI_PH.Rechrg, isOpen: () => true },
  [GiftTab.diamonds]: { prefabName: UI_PH.GDchrg, isOpen: () => GmCfg.I.os_IOSPayOrTTGame },
};
