const upTo = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, step) => first + step);

/** The attribute types of the sheet, in its order. */
export const SHEET = {
  基础属性: [1, 2, 3, 8, 23, 4, 5, 6, 7],
  战斗属性: [24, 25, 351, 352, ...upTo(9, 12), ...upTo(15, 22)],
  五行属性: upTo(26, 49),
  特殊属性: [321, 322, 327, 328],
};

/** These count in hundredths of a percent. */
export const PERCENT_TYPES = [...upTo(17, 22), 24, 25, 321, 322, 351, 352];
