import { act, instantiate, type Node } from '#engine';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { steadyMs } from '#m/uts/steadyClock';

const NODE_NAME = 'CouldAni';
const DOMAIN_GATES: readonly unknown[] = [MapID.ShenYuGQ, MapID.ShenYuTG];
/**
 * The clouds wait for the end of a field fight, for the new map, and a little for its pictures: a slow line must not
 * leave the player in the fog.
 */
const HOLD_MS = { least: 250, undrawn: 1500, most: 3000 };
const PARTING_SECONDS = 1;
const PARTING_WAY = 900;

/** The clouds that cover a change of map, part, and remove themselves. They take no taps. */
export class CouldAni extends CmpBse {
  /** The divine domain has a transition of its own, except towards its two dungeons. */
  static isDue(from: number | undefined, to: number): boolean {
    if (to === MapID.ShenYu) return DOMAIN_GATES.includes(from);
    return from !== MapID.ShenYu || DOMAIN_GATES.includes(to);
  }

  /** Null when they have gone. */
  static get shown(): Node | null {
    return GmMgr.current?.edge.getChildByName(NODE_NAME) ?? null;
  }

  /** Covers a change of map. Clouds that are still there close again. */
  static cover(owner: object): void {
    ResMgr.I.getPrefab(
      'p/com/CouldAni',
      (prefab) => {
        const { edge } = GmMgr.I;
        const clouds = edge.getChildByName(NODE_NAME) ?? instantiate(prefab);
        edge.addChild(clouds, undefined, NODE_NAME);
        clouds.need('', CouldAni).show();
      },
      owner,
    );
  }

  /** In front of the windows, where they wait for nothing. */
  static pass(owner: object, onParted: () => void): void {
    ResMgr.I.getPrefab(
      'p/com/CouldAni',
      (prefab) => {
        const clouds = instantiate(prefab);
        GmMgr.I.topUI.addChild(clouds);
        clouds.need('', CouldAni).part(onParted);
      },
      owner,
    );
  }

  mist!: Node;
  left!: Node;
  right!: Node;

  /** In ms. The frames of a slow phone would count too little. */
  private heldSince: number | null = null;

  show(): void {
    this.heldSince = steadyMs();
    for (const node of [this.node, this.mist, this.left, this.right]) {
      node.stopAllActions();
      node.x = 0;
      node.opacity = 255;
    }
  }

  override update(): void {
    if (this.heldSince === null) return;
    if (steadyMs() - this.heldSince < this.holdMs) return;
    this.heldSince = null;
    this.part();
  }

  private part(onParted?: () => void): void {
    const drift = (x: number) =>
      act.parallel(act.moveTo(PARTING_SECONDS, x, 0, 'quadIn'), act.fadeOut(PARTING_SECONDS, 'quadIn'));
    this.mist.runAction(act.fadeOut(PARTING_SECONDS / 2));
    this.left.runAction(drift(-PARTING_WAY));
    this.right.runAction(drift(PARTING_WAY));
    const finish = act.call(() => onParted?.());
    this.node.runAction(act.sequence(act.wait(PARTING_SECONDS), finish, act.destroySelf()));
  }

  private get holdMs(): number {
    const { isLoadMapComplete, mapFightNow, currentMap, currentMapProtoA } = MapCfg.I;
    const isHeldUp = mapFightNow && currentMapProtoA?.MapId !== currentMap?.MapId;
    if (isHeldUp || !isLoadMapComplete) return HOLD_MS.most;
    return MapMove.I.isDrawn ? HOLD_MS.least : HOLD_MS.undrawn;
  }
}
