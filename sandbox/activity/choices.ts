/** The choose-one prizes of tasks. In a `Prize`, "-7:1" stands for one pick from row 7 of `Cfg_ChoosePrizeGroup`. */
import { String2Items } from '#m/uts/itemTexts';
import { type Player, slice } from '#sandbox/feature';
import { tables } from '#sandbox/services/tables';

/** By task id and the prize's place in the task's list, from 0. */
export const choices = slice(
  () => new Map<string, { TaskId: number; Order: number; Prize: { ItemId: number; ItemNum: number } }>(),
);

export const choiceKey = (taskId: number, order: number) => `${taskId}/${order}`;

const groupOf = (id: number) => String2Items(tables.Cfg_ChoosePrizeGroup[id]?.Items);

/** For whoever has not chosen. */
export const firstOfGroup = (id: number) => groupOf(Math.abs(id)).at(0);

export const candidatesAt = (prize: string | undefined, order: number) =>
  groupOf(-(String2Items(prize)[order]?.id ?? 0));

export const awaitsChoice = (player: Player, { Id, Prize }: { Id: number; Prize?: string }) =>
  String2Items(Prize).some(
    (_, order) => candidatesAt(Prize, order).length > 0 && !choices(player).has(choiceKey(Id, order)),
  );

/** Whoever has not chosen gets the first of the group. */
export function chosenPrize(player: Player, { Id, Prize }: { Id: number; Prize?: string }) {
  return String2Items(Prize).map((entry, order) => {
    const chosen = choices(player).get(choiceKey(Id, order))?.Prize;
    const { id, num } = candidatesAt(Prize, order)[0] ?? entry;
    return { IId: chosen?.ItemId ?? id, N: chosen?.ItemNum ?? num };
  });
}
