import type { Node } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { UI_PH } from '#m/ui/UICfg';
import { ActM } from '#s/m/activy/ActM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { AllGftM } from '#s/m/newAct/gftAct/AllGftM';
import { RId } from '#s/m/redDot/RId';
import { GiftTab } from './ids';

interface GiftPage {
  prefabName: string;
  isOpen(): boolean;
  /** Gets the new page before it starts. */
  onloadCall?(page: Node): void;
  badge?(): number;
}

function activityPage(prefabName: string, actId: () => number): GiftPage {
  return {
    prefabName,
    isOpen: () => ActM.I().isOpenById(actId()),
    onloadCall: (page) => page.getComponent(BaseActivity)?.init(actId()),
    badge: () => RId.ActBase + actId(),
  };
}

/** The pages of the recharge window, by tab. A tab without an entry is hidden. */
export const giftPages: Partial<Record<number, GiftPage>> = {
  [GiftTab.recharge]: { prefabName: UI_PH.Rechrg, isOpen: () => true },
  [GiftTab.diamonds]: { prefabName: UI_PH.GDchrg, isOpen: () => GmCfg.I.os_IOSPayOrTTGame },
  [GiftTab.dayGift]: activityPage('p/m/newAct/gftAct/OneSal', () => AllGftM.I.getOneSalActId()),
  [GiftTab.svipGift]: activityPage('p/m/newAct/gftAct/SvpGft', () => AllGftM.I.getSVIPGftActId()),
};
