import { isValid } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/AiaCfg';
import type { ResId } from '../AiaBse';
import { AiaPly } from '../AiaPly';
import { isMirrored, isRunning } from '../poses';
import { ORDER } from './layers';
import type { PartId } from './Outfit';

const SAME_FACING = 999;
const DOG_X = 50;
const BACK_AT = { x: 70, y: -5 };

/** The figures that belong to another one: the pet at its side, and those that a battle puts at its back or in its place. */
export class Companions {
  backPart: AiaPly | null = null;
  ghostPart: AiaPly | null = null;

  private _dog: AiaPly | null = null;

  constructor(private readonly figure: AiaPly) {}

  /** The pet that runs beside the figure; 0 takes it away. */
  setDog(resourceID: PartId, show = true): void {
    const { figure } = this;
    if (this._dog?.role.resourceID !== resourceID) {
      this._dog?.destroy();
      const { resourceDirect } = figure.role;
      this._dog = resourceID
        ? new AiaPly(resourceID, ACTION_RES_TYPE.PET, resourceDirect, ACTION_TYPE.STAND, true, figure.isFightAnima)
        : null;
      if (this._dog) figure.addChild(this._dog, ORDER.body, 'dog');
    }
    if (!this._dog) return;
    this._dog.active = show;
    this.leadDog();
  }

  getDog(): AiaPly | null {
    return isValid(this._dog) ? this._dog : null;
  }

  /** Lets the pet do as the figure does. */
  leadDog(): void {
    const dog = this._dog;
    if (dog?.parent !== this.figure) return;
    const { resourceAction, resourceDirect } = this.figure.role;
    dog.x = isMirrored(resourceDirect) ? DOG_X : -DOG_X;
    dog.playAction(isRunning(resourceAction) ? ACTION_TYPE.RUN : ACTION_TYPE.STAND, resourceDirect);
  }

  /** Puts `backPart` at the figure's back, as another pet when an id is given. */
  addAiaBack(resourceID: ResId | null = null, direct = SAME_FACING): void {
    const { backPart, figure } = this;
    if (!isValid(backPart)) return;
    const facing = figure.role.resourceDirect;
    if (resourceID) backPart.refreshAnima(resourceID, ACTION_RES_TYPE.PET, direct === SAME_FACING ? facing : direct);
    backPart.hidePart = true;
    const inFront = facing > ACTION_DIRECT.LEFT_DOWN;
    const side = inFront ? 1 : -1;
    backPart.setPosition(side * BACK_AT.x, side * BACK_AT.y);
    figure.addChild(backPart, inFront ? ORDER.effect + 1 : ORDER.ground);
  }

  /** Lets `ghostPart` stand in for the figure, or step back again. */
  addAiaGhost(show = true): void {
    const { ghostPart, figure } = this;
    if (!isValid(ghostPart)) return;
    figure.outfit.setAnimaArray(!show);
    ghostPart.active = show;
    figure.active = !show;
    if (!show) {
      figure.refreshLayer();
      return;
    }
    ghostPart.parent ??= figure.parent;
    ghostPart.hidePart = true;
    ghostPart.position = figure.position;
    ghostPart.zIndex = figure.zIndex;
  }
}
