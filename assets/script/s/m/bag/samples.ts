/*
 * Pairs names of the bag's views with functions that open them, along with what such an opening
 * asks for: a query for a veteran, a running game, or nothing. An opener calls the view's own
 * `Show`, has `UIMgr` build the prefab, or first picks a fitting item from the bag. The second
 * export names sections of the item view that have no opener, with the reason.
 */
import { GmMgr } from '#m/mgr/GmMgr';
import type { Sample, Samples, Unopened } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { FVDetail } from '#s/com/item/v/FVDetail';
import { BagInf } from './BagInf';
import { BagM, type HeldItem, ShowSrc } from './BagM';
import { ItemType } from './itemKinds';
import { TunJinM } from './TunJinM';
import { Bag } from './v/Bag';
import { BagSell } from './v/BagSell';
import { ItOpen } from './v/choice/ItOpen';
import { TunLSu } from './v/refine/TunLSu';
import { BagFJ } from './v/smelt/BagFJ';
import { EqpMelt } from './v/smelt/EqpMelt';

/**
 * The first held item that fits is shown, in the order of `Items2`. When none fits, nothing opens
 * and no error is raised, so the result depends on what the bag holds.
 */
function lookAt(fits: (record: HeldItem) => unknown): void {
  const record = Object.values(BagM.I.Items2).flat().find(fits);
  if (record) BagInf.Show(record.itemData, ShowSrc.Bag, true, true);
}

const veteran = (open: () => void): Sample => ({ query: { veteran: 1 }, open });

export default {
  EqpMelt: veteran(EqpMelt.Show),
  SmtRwd: veteran(() => UIMgr.I.createUi({ prefabName: 'p/m/bag/SmtRwd', parent: GmMgr.I.topUI })),
  BagFJ: veteran(() => BagFJ.Show(0)),
  StickP: veteran(() => Bag.ShowCombine()),
  TunPan: veteran(Bag.ShowRefine),
  TunLSu: veteran(() => {
    // `Show` takes no arguments here, so the step from 2 to 4 is put on the shared `TunJinM`
    // beforehand.
    TunJinM.I.oldLv = 2;
    TunJinM.I.newLv = 4;
    TunLSu.Show();
  }),
  ItOpen: veteran(() =>
    ItOpen.Show(BagM.I.rules.goods().find(({ cfg_Item }) => cfg_Item.Type === ItemType.Choice)?.cfg_Item.Id ?? 0),
  ),
  Bag: { needs: 'game', open: Bag.Show },
  BagSell: { needs: 'game', open: BagSell.Show },
  OneKUs: { needs: 'game', open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/bag/OneKUs', title: '一键使用' }) },
  InfItm: { needs: 'game', open: () => lookAt(({ cfg_Item, itemData }) => cfg_Item.UseDropId && itemData.N > 1) },
  InfEqp: { needs: 'game', open: () => lookAt(({ cfg_Item }) => cfg_Item.EquipPart) },
  FVDetail: { open: () => FVDetail.Show([{ title: '【基础属性】', fv: 1280 }]) },
} satisfies Samples;

const UNDEVELOPED = 'a section of a developed piece: see the samples of the forge';

export const unopened: Unopened = {
  'p/com/bag/InfEqp/Dujin': UNDEVELOPED,
  'p/com/bag/InfEqp/Jingl': UNDEVELOPED,
  'p/com/bag/InfEqp/ShenDuan': UNDEVELOPED,
};
