import type { Component, ComponentClass } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { canClick } from '#m/uts/callGuards';
import { inLime } from '#m/uts/tints';
import type { Attr } from '#s/com/attr/Attribute';

export const skillIcon = (id: number | string) => `i/m/sklIcn/sklIcn/${id}`;

/** For a dark ground. */
export function attrLine({ name, showValue }: Attr, nameColor = '#ffffff'): string {
  return `<color=${nameColor}>${name}</c>${inLime(`+${showValue}`)}`;
}

export function showOnTop<View extends Component>(
  prefabName: string,
  type: ComponentClass<View>,
  fill?: (view: View) => void,
): void {
  UIMgr.I.createUi({ prefabName, parent: GmMgr.I.topUI, callFunc: (node) => fill?.(node.getComponent(type)!) });
}

/** A second tap within half a second opens no second popup. */
export function openOnce(key: string, open: () => void): void {
  if (canClick(key, 0.5) <= 0) open();
  else MsgToast.ShowWithColor('界面正在加载中。。。请勿重复点击');
}
