/** The two kinds of retrieval in one shape. */

import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { inBrown, inGreen } from '#m/uts/tints';
import type { PracticeRemain, ResourceRemain } from '#types/proto';
import { FindKind } from '../../ids';
import { PraM } from '../../PraM';
import { PraN } from '../../PraN';
import { findPrice } from '../../rules';

const INGOT = 2;

export type Remain = ResourceRemain | PracticeRemain;
export type Offer = NonNullable<ReturnType<typeof offerOf>>;

export const FINDS = {
  [FindKind.resources]: {
    title: '资源找回',
    all: '找回所有资源',
    onList: (show: (list: Remain[]) => void, view: object) =>
      E.I.addE(EId.On_XL_RES_DAT, ({ List }) => show(List), view),
    found: EId.On_FIND_RES_DAT,
    foundAll: EId.On_FIND_FRES_DAT,
    askList: () => PraN.I.getResDat(),
    find: (id?: number, times?: number) => PraN.I.findRes(id, times),
  },
  [FindKind.practice]: {
    title: '修炼找回',
    all: '找回所有修炼值',
    onList: (show: (list: Remain[]) => void, view: object) =>
      E.I.addE(EId.On_XL_XL_DAT, ({ List }) => show(List), view),
    found: EId.On_FIND_XL_DAT,
    foundAll: EId.On_FIND_FXL_DAT,
    askList: () => PraN.I.getXLDat(),
    find: (id = 0, times?: number) => PraN.I.findXL(id, times, PraM.I.getFXL(id)?.Type),
  },
} as const;

/** `price`, `items` and `points` are those of one time. Nothing for an entry without a row. */
export function offerOf(entry: Remain) {
  const priced = (price: number, halfFrom: number) => ({
    times: entry.Times,
    halfFrom,
    price: findPrice(price, halfFrom, RoleM.I.d.VipLevel),
  });
  if ('Id' in entry) {
    const row = PraM.I.getFRes(entry.Id);
    return (
      row && {
        ...priced(row.CostItemNum, row.HalfCostId),
        kind: FindKind.resources,
        id: entry.Id,
        name: row.Des,
        coin: row.CostItemId,
        items: entry.ItemData,
        points: 0,
      }
    );
  }
  const row = PraM.I.getFXL(entry.TaskId);
  return (
    row && {
      ...priced(row.FindCost, row.HalfCostId),
      kind: FindKind.practice,
      id: entry.TaskId,
      name: row.Name,
      coin: INGOT,
      items: [],
      points: row.Prize,
    }
  );
}

export const offersOf = (list: readonly Remain[]) => list.flatMap((entry) => offerOf(entry) ?? []);

export const priceOfAll = (offers: readonly Offer[]) =>
  offers.reduce((total, { price, times }) => total + price * times, 0);

export const captionOf = ({ name, times }: Offer) => `${inBrown(name)}${inGreen(`(可找回${times}次)`)}`;
