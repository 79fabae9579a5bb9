import { Config, type Row } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { numbersOf } from '#m/uts/itemTexts';
import { ActM } from '#s/m/activy/ActM';

export type ItemSource = Row<'Cfg_ItemSource_Data'>;

const NO_SOURCE: ItemSource = { Id: 0, Desc: '', Desc2: '', FuncId: 0, FuncParam: '', FuncId2: '', RMB: 0 };

/** Leads to the first of its activities that runs. The table's row is left alone, since activities end. */
export function withRunningActivity(source: ItemSource): ItemSource {
  for (const id of numbersOf(source.FuncId2)) {
    const activity = ActM.I().getAcvitityData(id);
    if (activity.ActId) return { ...source, FuncId: id, Desc: activity.Name };
  }
  return source;
}

/** The sources of "id|id" that the player can use; one blank source when there is none. */
export function sourcesOf(sourceIds: string): ItemSource[] {
  const rows = numbersOf(sourceIds).flatMap((id) => Config.I.Cfg_ItemSource_Data[id] ?? []);
  const usable = rows.filter(({ RMB }) => !(RMB && Game.I.paymentsAreOff));
  return usable.length > 0 ? usable.map(withRunningActivity) : [{ ...NO_SOURCE }];
}
