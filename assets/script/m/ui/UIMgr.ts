import { type Component, isValid, type Node, type TouchEvent } from '#engine';
import { debounce } from '#m/uts/callGuards';
import { single } from '#m/uts/single';
import { BigWindows } from './BigWindows';
import { type CreateOptions, createUi, maxTry } from './createUi';
import { showMiddle, showResult, showSmall, showSmall1 } from './dialogs';
import { coverMap, showLayer } from './mapCover';
import { Panels } from './Panels';
import { PrefabPath } from './PrefabPath';
import { type TapHandler, Taps } from './Taps';
import type { WinBig } from './WinBig';
import type {
  ArgsOf,
  BigOptions,
  MiddleOptions,
  Own,
  ResultOptions,
  Small1Options,
  SmallOptions,
} from './windowOptions';
import { currentWish } from './wishes';

type PanelCallback<Context> = ((this: Context, node: Node) => unknown) | null;

interface PanelOptions {
  shown?: PanelCallback<null>;
  /** Handed to the view as its `createData`. */
  createData?: unknown;
  /** Drops further calls while it loads, and for ten seconds if the panel is there already. */
  once?: boolean;
}

const COVERED = 1;
const UNCOVERED = 2;
const DEFAULT_DEBOUNCE_MS = 500;

/** The window manager: binds taps, and puts panels and framed windows on the screen. */
export class UIMgr {
  static get I(): UIMgr {
    return single(UIMgr);
  }

  private readonly panels = new Panels();
  private readonly big = new BigWindows((opened) => this.sceneCondition(opened ? COVERED : UNCOVERED));

  /** The open big windows by prefab path. */
  readonly winFrmA = this.big.open;
  /** The open activity windows by id, kept by the activity window itself. */
  readonly winBBMap = new Map<number | string, Component>();
  /** The nodes of the shown panels by prefab path. */
  readonly prefabPath2Component = this.panels.nodes;
  /** While set, a closing window does not show the map again. */
  SSceneOpenState = false;

  onDrop(): void {
    this.panels.stop();
  }

  /** (node, onEnd, target, onMove, flag, sound, onStart, onCancel). Sound 1 is the click, 2 the close click. */
  readonly clk: Taps['clk'] = (...values) => Taps.I.clk(...values);

  /** `clk` with a sound of its own. */
  clkWith<Target>(
    sound: number | undefined,
    node: Node | null | undefined,
    onEnd: TapHandler<Target>,
    target: Target,
  ): void {
    this.clk(node, onEnd, target, null, false, sound);
  }

  /** Like `clk`, but taps that follow an accepted one within the interval are ignored. */
  deBounceClk<Target>(
    node: Node | null,
    handler: NonNullable<TapHandler<Target>>,
    interval: number | null | undefined,
    target: Target,
  ): void {
    this.clk(node, debounce(handler, interval ?? DEFAULT_DEBOUNCE_MS), target);
  }

  removeNodeClick(node: Node | null | undefined): void {
    Taps.I.removeNodeClick(node);
  }

  setClickAnima(event: TouchEvent): void {
    Taps.I.setClickAnima(event);
  }

  /** Loads a prefab and puts a new instance under a parent. */
  createUi(options: CreateOptions): void {
    createUi(options);
  }

  /** Shows the one instance of a panel, or brings it to the front. For `once` see `PanelOptions`. */
  showPrefab<Context = null>(
    path: string,
    parent: Node | null,
    callback: PanelCallback<Context> = null,
    context?: Context,
    createData: unknown = null,
    once = false,
  ): void {
    const shown = (node: Node) => callback?.call(context as Context, node);
    this.panels.show(path, { parent, createData, once, tries: maxTry, shown });
  }

  /** `showPrefab` with its rarer wishes by name. */
  openPanel(path: string, parent: Node | null, { shown = null, createData = null, once = false }: PanelOptions): void {
    this.showPrefab(path, parent, shown, null, createData, once);
  }

  /** Like `showPrefab`, but it loads only once and calls back only for a panel that was already there. */
  showPanel<Context = null>(
    path: string,
    parent: Node | null,
    callback: PanelCallback<Context> = null,
    context?: Context,
    createData: unknown = null,
    once = false,
  ): void {
    const shown = (node: Node, isNew: boolean) => isNew || callback?.call(context as Context, node);
    this.panels.show(path, { parent, createData, once, tries: 1, shown });
  }

  closePrefab(pathOrView: string | Component): void {
    if (typeof pathOrView === 'string') {
      this.panels.close(pathOrView);
    } else {
      this.panels.close(this.component2PrefabPath(pathOrView.node));
      pathOrView.node.destroy();
    }
  }

  /** The path of the prefab that the node was made from, or "". */
  component2PrefabPath(node: Node): string {
    return PrefabPath.GetPath(node.prefabInfo?.fileId ?? '');
  }

  /** Opens a big tabbed window (`WinBig`), or brings the open one to the front and calls its `changeTab`. */
  showWindowFrameBig<View>(options: BigOptions & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    this.big.show(options, args);
  }

  closeWindowFrameBig(path: string): void {
    this.big.close(path);
  }

  bringToFront(view: WinBig): void {
    this.big.bringToFront(view);
  }

  uptWinFrmActive(path?: string): void {
    this.big.showFront(path);
  }

  /** Opens a middle window (`WinMi`). */
  showWindowFrameMiddle<View>(options: MiddleOptions & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    showMiddle(options, args);
  }

  /** Opens a small dialog (`WinSm`) with the frame's buttons, above all windows. */
  showWindowFrameSmall<View>(options: SmallOptions & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    showSmall(options, args);
  }

  /** Opens a small dialog (`WinSm`) that brings its own buttons. */
  showWinFSmall1<View>(options: Small1Options & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    showSmall1(options, args);
  }

  /** Opens a result dialog (`WinSe`). */
  showWindowFrameSE<View>(options: ResultOptions & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    showResult(options, args);
  }

  isPrefabLoading(key: string): boolean {
    return this.big.loading.has(key);
  }

  addPrefabLoading(key: string): void {
    this.big.loading.set(key, currentWish());
  }

  clearPrefabLoading(key: string): void {
    this.big.loading.delete(key);
  }

  /** A big window or an activity window is open, or on its way. */
  get isWindowOpen(): boolean {
    return this.big.loading.size > 0 || this.hasWindow;
  }

  private get hasWindow(): boolean {
    return [...this.winFrmA.values(), ...this.winBBMap.values()].some(isValid);
  }

  /** 1: a covering window has opened, so the map need not be drawn. 2: one has closed. */
  sceneCondition(kind: typeof COVERED | typeof UNCOVERED): void {
    const stillCovered = this.SSceneOpenState || this.hasWindow;
    if (kind === COVERED || !stillCovered) coverMap(kind === COVERED);
  }

  /** Shows or hides a whole layer. What stands on a hidden one goes on running. */
  changeNodeAct(layer: Node, on: boolean): void {
    showLayer(layer, on);
  }

  /** Hides the first child of every item that lies outside a scroll list's view. */
  scrolling(scrollNode: Node): void {
    const scrollView = scrollNode.$ScrollView;
    const port = scrollNode.children[0];
    const sample = port?.children[0]?.children[0];
    if (!scrollView?.content || !sample) return;
    const [place, length] = scrollView.horizontal ? (['x', 'width'] as const) : (['y', 'height'] as const);
    const reach = (port[length] + sample[length]) / 2;
    for (const item of scrollView.content.children) {
      if (item.children[0]) item.children[0].active = Math.abs(item[place] + scrollView.content[place]) <= reach;
    }
  }
}
