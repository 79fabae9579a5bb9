/** The question "use a pill, or buy one?" of stamina and its kin. */
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { BagM } from '#s/m/bag/BagM';
import type { S2CBossKickOut } from '#types/proto';
import { BossM } from './BossM';
import { BossN } from './BossN';
import { BossText } from './ids';

export interface PillOptions {
  itemId?: number;
  tip?: string;
  /** Hears the "do not ask again" box on confirming. */
  noTipCall?(ticked: boolean): void;
  useCall?(): void;
  /** The time of the kick-out has come. */
  autoBuyCall?(): void;
  /** The player has closed the popup although a kick-out was announced. */
  giveUpCall?(): void;
}

export interface PillOffer extends PillOptions {
  itemId: number;
  useCall(): void;
  /** How many are offered for sale; one when absent. */
  itemNum?: number;
  /** The player does not want to be asked. */
  unasked: boolean;
  /** What is lacking: "体力值". */
  tipStr: string;
  notice?: S2CBossKickOut;
}

export function offerPill({ unasked, tipStr, notice, itemNum = 1, ...options }: PillOffer): void {
  const { itemId, useCall } = options;
  if (BagM.I.getNumByIId(itemId) > 0) {
    if (unasked) useCall();
    else Views.QukUse.Show(options, notice);
  } else if (Game.I.paymentsAreOff) {
    MsgToast.ShowWithColor('ios不支持支付');
  } else {
    Views.QukBuy.Show({ itemId, itemNum, timeOut: notice?.KickOutTimestamp ?? -1, callBack: useCall, tipStr });
  }
}

/** For the stamina of boss home and secret realm. Without arguments, what their plus button does. */
export function offerStamina(offer: Partial<PillOffer> = {}): void {
  const model = BossM.I;
  const { CostItemId, RestoreBP } = Config.I.Cfg_Boss_Home_Cfg_Data;
  const cap = model.vBPLmt(RoleM.I.d.VipLevel);
  if (cap && RoleM.I.d.BossHome_BodyPower >= cap) {
    MsgToast.Show(Config.I.getMsgC(BossText.staminaFull));
    return;
  }
  offerPill({
    itemId: CostItemId,
    tip: `使用后将增加${RestoreBP}体力，是否使用体力丹?`,
    tipStr: '体力值',
    unasked: model.isFgtTQuk,
    noTipCall: (ticked) => (model.isFgtTQuk = ticked),
    useCall: () => BossN.I.cBuyP(),
    ...offer,
  });
}
