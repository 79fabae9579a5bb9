import { clamp, type Node, stage } from '#engine';
import { MAP_CONFIG } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

const WIDEST = 960;
const TALLEST = 1600;

/** Sizes the root canvas after the window's aspect ratio, at start and whenever the window changes. */
export class AutoResolution extends CmpBse {
  static readonly originWidth = 720;
  static readonly originHeight = 1280;
  static rootWidth: number = AutoResolution.originWidth;
  static rootHeight: number = AutoResolution.originHeight;

  static offsetX(): number {
    return AutoResolution.rootWidth - AutoResolution.originWidth;
  }

  static offsetY(): number {
    return AutoResolution.rootHeight - AutoResolution.originHeight;
  }

  static updateRootSize(): void {
    const { width, height } = stage.windowSize;
    // A hidden frame has no size, and so no ratio.
    if (!(width > 0 && height > 0)) return;
    const { originWidth, originHeight } = AutoResolution;
    AutoResolution.rootWidth = clamp((width * originHeight) / height, originWidth, WIDEST);
    AutoResolution.rootHeight = clamp((height * originWidth) / width, originHeight, TALLEST);
    stage.setSize(AutoResolution.rootWidth, AutoResolution.rootHeight);
    E.I.onE(EId.On_ResolutionChange);
    // Only now: listeners compare with the former size to know how far to move.
    MAP_CONFIG.w = AutoResolution.rootWidth;
    MAP_CONFIG.h = AutoResolution.rootHeight;
  }

  root: Node | null = null;

  override start(): void {
    AutoResolution.updateRootSize();
    stage.on('window-resize', AutoResolution.updateRootSize, this);
  }

  override onDestroy(): void {
    stage.off('window-resize', AutoResolution.updateRootSize, this);
  }
}
