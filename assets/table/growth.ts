/** Shorthands for the sample rows of lines that grow. */

const SHOP_SOURCE = '4';
const SHIMMERS_FROM = 5;

export const range = (length: number, first = 1) => Array.from({ length }, (_, at) => first + at);

/** A set of health, attack and defence, each `size` times its share. */
export function setOf(Id: number, size: number, shares: readonly number[] = [10, 1, 0.6]) {
  const [Attr_1, Attr_2, Attr_3] = shares.map((share) => Math.round(share * size));
  return { Id, Attr_1, Attr_2, Attr_3 };
}

/** A material that stacks and that the shop sells. */
export function goods(Id: number, Name: string, picture: number | string, Quality: number, Description: string) {
  const look = { PicID: String(picture), Quality, Flash_Quality: Quality >= SHIMMERS_FROM ? Quality : 0 };
  return { Id, Name, Description, ...look, Type: 2, TypeDes: 2, IsPlie: 1, ItemSort: 10, FromID: SHOP_SOURCE };
}
