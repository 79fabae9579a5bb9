import { guarded, instantiate, isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { loadPrefab, loadView, maxTry } from './createUi';
import { WinBig } from './WinBig';
import type { TabRecord, WinFrm } from './WinFrm';
import type { BigOptions } from './windowOptions';
import { currentWish, fulfil, isCalledOff, stand, type Wish } from './wishes';

const FRAME = 'p/com/WinFrm';
const MOST_OPEN = 10;

/** The big windows: one for each prefab path, ten at most, and only the front one drawn. */
export class BigWindows {
  readonly open = new Map<string, WinBig>();
  /** A path stays here until view and frame have both arrived, with the latest wish for it. */
  readonly loading = new Map<string, Wish>();

  constructor(private readonly coverChanged: (opened: boolean) => void) {}

  show(options: BigOptions, args: unknown[]): void {
    const path = options.prefabName;
    const view = this.open.get(path);
    const wish = currentWish();
    if (isCalledOff(wish)) return;
    if (isValid(view) && view.winframe) {
      this.bringToFront(view);
      guarded(path, () => view.changeTab(args[0] as number | undefined, args));
      this.showFront();
    } else {
      const isNew = !this.loading.has(path);
      this.loading.set(path, wish);
      const failed = () => this.loading.delete(path);
      if (isNew) loadView({ path, frame: FRAME, failed }, (node) => this.viewArrived(node, options, args));
    }
  }

  bringToFront(view: WinBig): void {
    stand(view.winframe.node, GmMgr.I.defaultUI);
    this.showFront();
  }

  close(path: string): void {
    const view = this.open.get(path);
    if (!view) return;
    view.colse();
    this.forget(path, view);
  }

  /** Keeps to the limit, and draws only the window of the path or, without one, the front window. */
  showFront(path?: string): void {
    const framed = [...this.open].filter(([, view]) => view.isValid && view.winframe);
    framed.sort(([, a], [, b]) => a.winframe.node.getSiblingIndex() - b.winframe.node.getSiblingIndex());
    if (framed.length > MOST_OPEN && framed[0][0] !== path) {
      // Closing comes back here.
      this.close(framed[0][0]);
      return;
    }
    const front = path ?? framed.at(-1)?.[0];
    for (const [key, view] of framed) view.winframe.node.active = key === front;
  }

  private viewArrived(node: Node, options: BigOptions, args: unknown[]): void {
    const path = options.prefabName;
    const view = Object.assign(node.getOrAddComponent(WinBig), options);
    this.open.set(path, view);
    guarded(path, () => view.OverBtns());
    view.data = tabsOf(view);

    const giveUp = () => {
      this.loading.delete(path);
      node.destroy();
      this.forget(path, view);
    };
    loadPrefab(
      FRAME,
      maxTry,
      (prefab) => {
        // The game has started anew, or the window was closed or cleared out, while it waited for its frame.
        if (!GmMgr.current) return node.destroy();
        const wish = this.loading.get(path) ?? currentWish();
        if (!view.isValid || this.open.get(path) !== view || isCalledOff(wish)) return giveUp();
        this.loading.delete(path);
        fulfil(wish, () => this.putInFrame(view, instantiate(prefab), options, args));
      },
      giveUp,
    );
  }

  private putInFrame(view: WinBig, frameNode: Node, options: BigOptions, args: unknown[]): void {
    const path = options.prefabName;
    const frame = frameNode.getComponent<WinFrm>('WinFrm') as WinFrm;
    stand(frameNode, GmMgr.I.defaultUI);
    frame.onGone = () => this.forget(path, view);
    frame.dontChangeTitleByBtn = view.dontChangeTitleByBtn;
    frame.btnDisplayFunc = (index) => view.checkBtnDisplay(index);
    frame.btnClickFunc = (index) => view.checkBtnClick(index);
    frame.isLocked = (index) => Boolean(OpenLmtM.getLimitMsg(view.gateOf(index) ?? 0));
    guarded(path, () => frame.init(() => view.onClose(), view.data, options.showSui, options.usebg1, options.size));
    frame.content.on('child-removed', () => !view.isValid && frame.colse());
    this.coverChanged(true);

    view.winframe = frame;
    frame.content.addChild(view.node);
    if (view.data.length === 0 || view.dontChangeTitleByBtn) frame.setTitle(view.defultTitle);
    guarded(path, () => view.init(args));
    view.hideOnClose = frameNode.hideOnClose = false;
    // Not by path: `init` may have closed this window, or opened another over it.
    this.showFront();
  }

  private forget(path: string, view: WinBig): void {
    if (this.open.get(path) === view) this.open.delete(path);
    this.coverChanged(false);
    this.showFront();
  }
}

function tabsOf(view: WinBig): TabRecord[] {
  if (!view.BtnStrs) return [];
  return view.BtnStrs.split(',').map((text, index) => ({
    text,
    value: index,
    func: (value) => view.changeTab(value),
    selected: Number(view.selectedIndex) === index,
    redDot: false,
    selSprite: view.btnSprites[index],
    noSelSprite: view.btnNoSprites[index],
    selImgPath: view.selImgList[index],
    noSelImgPath: view.noSelImgList[index],
  }));
}
