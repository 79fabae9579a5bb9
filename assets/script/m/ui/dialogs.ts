/** Opens the four kinds of dialog: view and frame load together; the view's hook runs before `setData`. */
import { guarded, instantiate, isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { loadPrefab, loadView } from './createUi';
import type { DialogFrame } from './DialogFrame';
import type { DialogView } from './DialogView';
import type { WinFMi } from './WinFMi';
import type { WinFS1 } from './WinFS1';
import type { WinFSe } from './WinFSe';
import type { WinFSm } from './WinFSm';
import { WinMi } from './WinMi';
import { WinSe } from './WinSe';
import { WinSm } from './WinSm';
import type { MiddleOptions, ResultOptions, Small1Options, SmallOptions, WindowOptions } from './windowOptions';
import { currentWish, isCalledOff, stand } from './wishes';

interface Frames {
  WinFMi: WinFMi;
  WinFSm: WinFSm;
  WinFS1: WinFS1;
  WinFSe: WinFSe;
}

function withView(frame: keyof Frames, options: WindowOptions, args: unknown[], arrived: (node: Node) => void): void {
  loadView({ path: options.prefabName, frame: `p/com/${frame}`, wish: [options, ...args] }, arrived);
}

/**
 * Without a layer of its own the dialog belongs to the windows.
 * Frames are found by name: they bind taps and set pictures, and importing them here would close a circle.
 */
function withFrame<Name extends keyof Frames>(
  name: Name,
  view: DialogView,
  layer: Node | null,
  arrived: (frame: Frames[Name]) => void,
): void {
  const game = GmMgr.I;
  const giveUp = () => view.node.destroy();
  loadPrefab(
    `p/com/${name}`,
    1,
    (prefab) => {
      if (!isValid(game) || (layer ? !isValid(layer) : isCalledOff(currentWish()))) return giveUp();
      const node = instantiate(prefab);
      view.hideOnClose = node.hideOnClose = false;
      stand(node, layer ?? game.defaultUI);
      arrived(node.getComponent<DialogFrame>(name) as Frames[Name]);
    },
    giveUp,
  );
}

export function showMiddle(options: MiddleOptions, args: unknown[]): void {
  withView('WinFMi', options, args, (node) => {
    const view: WinMi = Object.assign(node.getOrAddComponent(WinMi), options);
    withFrame('WinFMi', view, null, (frame) => {
      view.WFM = frame;
      frame.title = view.title;
      frame.hold(node, view.size, view.relY);
      guarded(view.prefabName, () => view.onShow(args));
      frame.setData(view.title, { func: () => view.onClose() }, { func: () => view.onCancel() });
      frame.setBtnCancel(view.hideOnCanel);
      frame.setSrcPrefabName(view.prefabName);
    });
  });
}

export function showSmall(options: SmallOptions, args: unknown[]): void {
  withView('WinFSm', options, args, (node) => {
    const view: WinSm = Object.assign(node.getOrAddComponent<WinSm>(WinSm), options);
    withFrame('WinFSm', view, GmMgr.I.topUI, (frame) => {
      view.WFS = frame;
      frame.clickZhezhao = () => view.onZheZhao();
      frame.hold(node, view.size);
      guarded(view.prefabName, () => view.onShow(args));
      frame.setData(view.btnType, view.title, view.btnClose, view.btnConfirm, view.btnCancel, view.confClose);
    });
  });
}

export function showSmall1(options: Small1Options, args: unknown[]): void {
  withView('WinFS1', options, args, (node) => {
    if (options.cmpClass) {
      for (const component of node.components) component.destroy();
      node.addComponent(options.cmpClass);
    }
    const view = node.getOrAddComponent<WinSm<WinFS1>>(WinSm);
    Object.assign(view, options, { title: options.title || view.title });
    withFrame('WinFS1', view, options.uiLayer ?? null, (frame) => {
      view.WFS = frame;
      frame.clickZhezhao = () => view.onZheZhao();
      frame.hold(node, view.size, options.posY, options.layer ? frame.content1 : frame.content);
      frame.setBtnCancel(view.hideOnCanel ?? true);
      guarded(view.prefabName, () => view.onShow(args));
      guarded(view.prefabName, () => options.callFunc?.(node));
      frame.setData(view.title, view.btnClose);
    });
  });
}

export function showResult(options: ResultOptions, args: unknown[]): void {
  withView('WinFSe', options, args, (node) => {
    const view: WinSe = Object.assign(node.getOrAddComponent(WinSe), options);
    withFrame('WinFSe', view, GmMgr.I.topUI, (frame) => {
      view.WFS = frame;
      frame.clickZhezhao = () => view.onZheZhao();
      frame.hold(node, view.size);
      guarded(view.prefabName, () => view.init(args));
      frame.setData(view.btnType, view.title, view.isSucc, view.btnConfirm, view.btnCancel);
    });
  });
}
