import type { Vec2, WrapMode } from '#engine';
import { ACTION_RES_TYPE, type ACTION_TYPE } from '#m/cfg/actorKinds';
import { AiaBse, type Callback, type ResId } from './AiaBse';

const SAINT_FORM_AT = { x: -50, y: 100 };

/** An actor part as everybody makes it: a body, a weapon, a mount, a skill effect. */
export class AiaCom extends AiaBse {
  _heroSknBondId = 0;
  _heroSknGrade = 0;
  _zhujiaId = 0;

  /** A refused part shows nothing and holds no sheets. Accepted again, it takes up its action. */
  get cleanAndRefuse(): boolean {
    return this._cleanAndRefuse;
  }

  set cleanAndRefuse(refuse: boolean) {
    if (this._cleanAndRefuse === refuse) return;
    this._cleanAndRefuse = refuse;
    if (refuse) {
      this.cleanUse();
      this.sprite.spriteFrame = null;
    }
    this.show(this.request);
    for (const glow of this.children) if (glow instanceof AiaCom) glow.cleanAndRefuse = refuse;
  }

  /** Turns the part into another resource. */
  reset(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number | null = null,
    action: ACTION_TYPE | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
  ): void {
    this.createAction(resourceID, resourceType, direct, action, wrapMode, endCallback, context);
  }

  /** Holds one frame; a negative index counts from the end. The callback comes also when the sheet cannot be had. */
  gotoAndStop(action: ACTION_TYPE, frameIndex: number, callback: Callback = null, context: unknown = null): void {
    this.takePose(action, null);
    this.show({ wrapMode: 'once', hold: { frame: frameIndex, done: callback }, context });
  }

  /** Plays the current action from its start. */
  replay(wrapMode: WrapMode, endCallback: Callback = null): void {
    this.show({ wrapMode, endCallback });
  }

  /** The armour glow of a mecha; 0 takes it off. */
  setZhujia(resourceID: number): void {
    this._zhujiaId = resourceID;
    this.wearGlow('zhujia', resourceID);
  }

  /** The saint form that floats beside a hero; a bond of 0 takes it off. */
  setHeroSknExt(bondId: number, grade: number, offset: Vec2 = SAINT_FORM_AT): void {
    this._heroSknBondId = bondId;
    this._heroSknGrade = grade;
    const form = this.wearGlow('heroSknExt', bondId && grade ? `${bondId}_${grade}` : 0);
    if (form) form.position = offset;
  }

  private wearGlow(name: string, resourceID: ResId): AiaCom | null {
    const worn = this.getChildByName(name);
    if (worn instanceof AiaCom && worn.resourceID === resourceID) return worn;
    worn?.destroy();
    if (!resourceID) return null;
    const glow = new AiaCom(resourceID, ACTION_RES_TYPE.SKILL);
    glow.cleanAndRefuse = this._cleanAndRefuse;
    this.addChild(glow, 0, name);
    return glow;
  }
}
