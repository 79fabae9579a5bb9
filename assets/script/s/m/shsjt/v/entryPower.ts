/** An entry's share of an attribute report. */
import { Views } from '#m/ui/Views';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { S2CAttrInfo, ServerAttr } from '#types/proto';
import { type Entry, SHSJTM } from '../SHSJTM';

export interface EntryPower {
  fv: number;
  attrArr: ServerAttr[];
}

/** Nothing when the report is about something else. */
export function powerIn({ Key, ServerAttrs }: S2CAttrInfo, { ViewSubId, Id }: Entry): EntryPower | undefined {
  const own = [SHSJTM.FV_KEY, String(ViewSubId), String(Id)];
  const concerns = (key: readonly string[]) => key.every((part, at) => part === own[at]);
  if (!concerns(Key)) return undefined;
  const attrArr = ServerAttrs.filter((entry) => Key.length === own.length || concerns(entry.Key));
  return { fv: attrArr.reduce((sum, { FV }) => sum + FV, 0), attrArr };
}

export function showPower(display: ZhanLiNode, { fv, attrArr }: EntryPower = { fv: 0, attrArr: [] }): void {
  const sets = () => attrArr.map(({ Attrs }) => AttrModel.I.SetAttribute(Attrs));
  display.show(fv, fv && (() => Views.AttrDetail.Show(sets(), '图鉴属性')));
}
