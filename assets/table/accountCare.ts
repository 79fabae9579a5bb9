/** What an account gets for its phone, for following, and for moving to another channel. */
import type { Sample } from '#m/cfg/tables/index';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { ITEM } from './items';

/** The ids under which the sample platform kit runs. */
const CHANNEL = { App_id: 1, Channel_id: 1 };

export const PHONE_PRIZE = `${ITEM.jade}:200|${ITEM.goldChest}:2|${ITEM.pearl}:3`;
export const TRANSFER_PRIZE = `${ITEM.jade}:500|${ITEM.goldChest}:5|${ITEM.phoenixFeather}:3`;

export const Cfg_MpFocus: Sample<'Cfg_MpFocus_Data'> = [{ ActId: RebateActId.FocusMp0, ...CHANNEL }];
export const Cfg_BindPhone: Sample<'Cfg_BindPhone_Data'> = [RebateActId.BindPhone, RebateActId.BindPhone1].map(
  (ActId) => ({ ActId, ...CHANNEL }),
);
