import type { Node, WrapMode } from '#engine';
import { actorSheetPath, type STEPB } from '#m/cfg/actorKinds';
import { SheetEffect } from '#m/cfg/SheetEffect';
import { ResMgr } from '#m/mgr/ResMgr';
import { single } from '#m/uts/single';

export * from '#m/cfg/actorKinds';

type NodeCallback = ((node: Node) => void) | null;

const EFFECT_FRAME_RATE = 10;

/** The name of the child that `showEffect` adds for a sheet. */
export function effectName(path: string): string {
  return `__EFFECT__${path.slice(path.lastIndexOf('/') + 1)}`;
}

/** The actors' measures and sheet names, the player's display switches, and the factory of sheet effects. */
export class AiaCfg {
  static get I(): AiaCfg {
    return single(AiaCfg);
  }

  /** Frames a second of actors on the map, and in battle. */
  readonly ACTION_FRAMERATE = 10;
  readonly ACTION_FRAMERATE_OTHER = 12;
  /** An attack sheet ends with the hit pose and the fallen pose; both are counted from its end. */
  readonly SUFFER_ATTACK_FRAME = -2;
  readonly DEATH_FRAME = -1;
  /** The factor on the battle's times. */
  SPEED = 1;
  /** Every sheet has its ground point in the centre of its frames, so no pose needs a lift. */
  readonly SHOW_OFFSET_Y = 0;
  readonly SHOW_OFFSET_Y2 = 0;
  readonly STAND_OFFSET_Y = 0;
  /** How far to the side of a figure its fairy and its soul float. */
  readonly FAIRY_X = 60;
  readonly SOUL_X = 50;
  /** The figure that those ride who must and own no mount. No skin may have this id, as it stands for itself. */
  readonly vmHorseNum = 3021;

  /** 1 for a switch that is on. The settings write it. */
  autoData: Partial<Record<STEPB, number>> = {};

  setting(id: STEPB): boolean {
    return this.autoData[id] === 1;
  }

  getActionName(direct: number, action: string): string {
    return `${action}_${direct}`;
  }

  readonly getActionResPath = actorSheetPath;

  /**
   * Hands `onReady` a node that plays the sheet, to be put on the scene. It never answers when the sheet is missing or
   * the owner is gone. `plays` limits the rounds; a `frameRate` of 0 is the usual one.
   */
  createAnimaForSheet(
    path: string,
    onReady: (node: Node) => void,
    owner: object | null = null,
    wrapMode: WrapMode = 'once',
    onFinished: NodeCallback = null,
    frameRate = 0,
    plays = 0,
    destroyWhenFinished = false,
  ): void {
    ResMgr.I.getAtlasImage(
      path,
      (atlas) => {
        const node = SheetEffect.makeNode('effect');
        node.addComponent(SheetEffect).play(path, atlas, {
          wrapMode,
          frameRate: frameRate || EFFECT_FRAME_RATE,
          plays,
          onFinished: () => {
            if (destroyWhenFinished) node.destroy();
            onFinished?.call(owner, node);
          },
        });
        onReady.call(owner, node);
      },
      owner ?? undefined,
    );
  }

  /** Hands `place` a node that plays the sheet once and then goes. */
  playOnce(path: string, place: (node: Node) => void, owner: object, frameRate = 0): void {
    this.createAnimaForSheet(path, place, owner, 'once', null, frameRate, 0, true);
  }

  /** Plays the sheet on a child of the parent, unless it already does. An effect that plays once removes itself. */
  showEffect(
    path: string,
    parent: Node,
    wrapMode: WrapMode = 'once',
    onCreated: NodeCallback = null,
    onFinished: NodeCallback = null,
  ): void {
    const existing = parent.getChildByName(effectName(path));
    if (existing) {
      if (existing.sheetPath) onCreated?.(existing);
      return;
    }
    // The child stands before its sheet is in, so that a second call and `delEffect` both find it.
    const node = SheetEffect.makeNode(effectName(path));
    parent.addChild(node);
    const finish = () => {
      onFinished?.(node);
      node.destroy();
    };
    ResMgr.I.getAtlasImage(
      path,
      (atlas) => {
        const options = { wrapMode, frameRate: EFFECT_FRAME_RATE, plays: 0, onFinished: finish };
        node.addComponent(SheetEffect).play(path, atlas, options);
        onCreated?.(node);
      },
      node,
      undefined,
      () => node.destroy(),
    );
  }

  delEffect(path: string, parent: Node): void {
    parent.getChildByName(effectName(path))?.destroy();
  }

  /** Shows a looping effect, such as the shine of a VIP badge. The sheet holds just that one, so its name adds nothing. */
  createAnimaForSrItem(path: string, _name: string, target: Node): void {
    this.showEffect(path, target, 'loop');
  }
}
