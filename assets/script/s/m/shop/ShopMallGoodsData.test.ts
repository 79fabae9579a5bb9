import { expect, test } from 'vitest';
import type { Row } from '#m/cfg/Config';
import { ShopMallGoodsData } from './ShopMallGoodsData';

test.each([
  { Sale: 8, SalePrice: 80, quick: 80, mall: 80 },
  { Sale: 0, SalePrice: 0, quick: 100, mall: 100 },
  { Sale: 0, SalePrice: 80, quick: 100, mall: 80 },
  { Sale: 10, SalePrice: 80, quick: 80, mall: 100 },
])('a goods of 100 with rate $Sale and sale price $SalePrice', ({ quick, mall, ...sale }) => {
  const goods = new ShopMallGoodsData({ GoodsPrice: 100, ...sale } as Row<'Cfg_ShopCity_Data'>);
  expect([goods.quickPrice, goods.mallPrice]).toEqual([quick, mall]);
});
