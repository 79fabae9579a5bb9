import type { Sample } from '#m/cfg/tables/index';

/** The fight value of one point of each attribute, and which of them count in hundredths of a percent. */
export const Cfg_Attr_Relation: Sample<'Cfg_Attr_Relation_Data'> = [
  { Id: 1, FightValue: 0.5, ItemPrecentAttr: 51, Attr: 1 },
  { Id: 2, FightValue: 5, ItemPrecentAttr: 52, Attr: 2 },
  { Id: 3, FightValue: 4, ItemPrecentAttr: 53, Attr: 3 },
  { Id: 8, FightValue: 8 },
  ...[9, 10, 11, 12, 15, 16].map((Id) => ({ Id, FightValue: 4 })),
  ...[4, 5, 6, 7, 13, 14, 17, 18, 19, 20, 21, 22, 23, 24, 25].map((Id) => ({ Id, FightValue: 2, PercentType: 1 })),
  ...[51, 52, 53].map((Id) => ({ Id, PercentType: 1 })),
];
