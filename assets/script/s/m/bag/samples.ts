import type { Samples, Unopened } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { FVDetail } from '#s/com/item/v/FVDetail';
import { BagInf } from './BagInf';
import { BagM, type HeldItem, ShowSrc } from './BagM';
import { Bag } from './v/Bag';
import { BagSell } from './v/BagSell';

function lookAt(fits: (record: HeldItem) => unknown): void {
  const record = Object.values(BagM.I.Items2).flat().find(fits);
  if (record) BagInf.Show(record.itemData, ShowSrc.Bag, true, true);
}

export default {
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
