import { expect, it } from 'vitest';
import type { DirectGift } from '#types/proto';
import { ThmGM } from './ThmGM';

const list = (...gifts: Partial<DirectGift>[]) => ({
  List: gifts.map((gift) => ({ State: 0, ...gift }) as DirectGift),
});

it('reads the states of direct gifts, and remembers which one wants to open', () => {
  const model = new ThmGM();
  model.DirectGift = list();
  expect(model.isShowGoodsID).toBe(0);
  model.DirectGift = list(
    { GoodID: 7, Pre: 3 },
    { GoodID: 5, State: 2, OpenWin: 1 },
    { GoodID: 9, State: 13, OpenWin: 1 },
  );
  expect(model.isShowGoodsID).toBe(5);
  expect([7, 5, 9].map((id) => model.getArea3GData(id).State)).toEqual([1, 3, 13]);
  expect(model.getArea3GData(7).TplId).toBe(48);

  const other = new ThmGM();
  other.DirectGift = list({ GoodID: 1 });
  other.DirectGift = list({ GoodID: 2, OpenWin: 1 });
  expect(other.isShowGoodsID).toBe(-1);
});
