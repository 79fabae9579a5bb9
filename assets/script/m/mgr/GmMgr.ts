import { Component, isValid, type Node, stage, type Vec2 } from '#engine';
import { FrameConfig } from '#m/cfg/ComCfg';
import { RoleM } from '#m/mgr/RoleM';

/** The value of the frame-rate setting that asks for the fast rate. */
const FAST_CHOICE = 2;

/** The screen layers: the component on the root prefab. All layers have their origin in the centre of the screen. */
export class GmMgr extends Component {
  private static instance: GmMgr | null = null;

  /** Empty until the root is on the scene and during a soft restart: code that may run then asks `current`. */
  static get I(): GmMgr {
    return GmMgr.current as GmMgr;
  }

  static get current(): GmMgr | null {
    return isValid(GmMgr.instance) ? GmMgr.instance : null;
  }

  map!: Node;
  mapMJ!: Node;
  mapSY!: Node;
  battle!: Node;
  fightUI!: Node;
  edge!: Node;
  headUI!: Node;
  bottomUI!: Node;
  chatUI!: Node;
  LobAst!: Node;
  specUI!: Node;
  sectUI!: Node;
  defaultUI!: Node;
  topUI!: Node;
  guideUI!: Node;
  popOverUI!: Node;
  /** Empty once the game has opened. */
  loginUI: Node | null = null;
  tipsUI!: Node;
  sysInfoUI!: Node;

  loginSuccess = false;

  override onLoad(): void {
    GmMgr.instance = this;
  }

  /** Makes the node the parent's last child. It keeps its own position, not its place on screen. */
  SetParent(node: Node, parent: Node | null): void {
    node.parent = parent;
    this.SetFocus(node);
  }

  /** Moves the node in front of its siblings. */
  SetFocus(node: Node): void {
    if (node.parent) node.setSiblingIndex(node.parent.childrenCount);
  }

  /** Where the node stands in the space of the layers. */
  getWorldPosition(node: Node, offset?: Vec2): Vec2 {
    const { x, y } = node.toNode(this.node);
    return { x: x + (offset?.x ?? 0), y: y + (offset?.y ?? 0) };
  }

  setFrameRate(): void {
    stage.frameRate = RoleM.I.d.FrameRate === FAST_CHOICE ? FrameConfig.FrameRateFast : FrameConfig.FrameRate;
  }
}
