import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { sayClosed } from '#s/uts/sayClosed';
import { ActKinds } from './ActKinds';
import { ActM } from './ActM';

/** The page that each tab node has or waits for. */
const slots = new WeakMap<Node, { actId: number; page?: Node }>();

/** Puts an activity's page on a tab's node. A page that stands there already is shown again. */
export function ShowActNode(actId: number, tab: Node, host: object, isFunc: boolean | number = false, extra?: unknown) {
  const known = slots.get(tab);
  if (known?.actId === actId && known.page?.isValid !== false) {
    known.page?.getComponent(BaseActivity)?.Show(actId);
    return;
  }
  known?.page?.destroy();
  const kind = ActKinds.I.of(actId, ActM.I().gActTypeById(actId));
  const { page: prefabName, init } = (isFunc && ActKinds.I.tabs[actId]) || kind;
  const slot: { actId: number; page?: Node } = { actId };
  slots.delete(tab);
  if (!prefabName) {
    sayClosed();
    return;
  }
  slots.set(tab, slot);
  UIMgr.I.createUi({
    prefabName,
    parent: tab,
    onloadCall(page) {
      page.getComponent(BaseActivity)?.init(actId, host, extra);
      init?.(page, actId, host, extra);
    },
    callFunc(page) {
      slot.page = page;
      if (slots.get(tab) === slot) page.getComponent(BaseActivity)?.Show(actId);
      else page.destroy();
    },
  });
}
