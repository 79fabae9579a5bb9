import {
  AnimationClip,
  Color,
  type Component,
  Graphics,
  isValid,
  loader,
  Node,
  Sprite,
  type SpriteAtlas,
  type WrapMode,
} from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { NEVER_PACK } from '#m/mgr/DAM';
import { Priority, ResMgr } from '#m/mgr/ResMgr';
import { ActorTimers, sceneScheduler } from './ActorTimers';
import { AiaBsC } from './AiaBsC';
import { ClipBody } from './ClipBody';
import { modelScale } from './modelScale';
import { afterAttack, drawnFacing, isAttacking, isMirrored, isMount, mirror } from './poses';

export type ResId = number | string;
export type Callback = (() => void) | null;

/** How the wanted clip is to be shown once its sheet is at hand. */
interface Request {
  wrapMode: WrapMode;
  endCallback?: Callback;
  startCallback?: ((eventType: 'play') => void) | null;
  context?: unknown;
  /** Holds this frame instead of playing; negative counts from the end. */
  hold?: { frame: number; done: Callback };
}

const SHEETS = 'texture/action/';
const LOAD = 'load';

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** One animated layer of an actor: finds its sheet, plays it, mirrors it, and counts the sheets that it holds. */
export class AiaBse extends Node {
  readonly frameRateNum: number;
  /** The factor on the playing speed. */
  frameSetRate = 1;
  readonly warpOnCreate: WrapMode;
  readonly contextOnCreate: unknown;
  prevAction: ACTION_TYPE | null = null;
  /** The sheets of which this part holds one use each. */
  resPathArray: string[] = [];
  /** Plays again even when nothing has changed. */
  forcePlay = false;
  resourceType: ACTION_RES_TYPE;
  resourceAction: ACTION_TYPE;
  resourceDirect: number;
  readonly clipBody: ClipBody;
  /** The sheet that is on its way. */
  __p__: string | null = null;
  /** Run on its owner whenever a sheet has arrived. */
  refreahLY: Callback = null;
  refreahLYContent: Node | null = null;

  protected _cleanAndRefuse = false;
  protected readonly sprite: Sprite;
  protected readonly timers = new ActorTimers(this);
  protected request: Request;
  /** False after a release or a failed load, when even an unchanged action has to be shown anew. */
  protected upToDate = false;
  /** The request was put off by a refusal or a hidden panel. */
  private waitsToShow = false;
  private _isUsed = true;
  private _cfg_scaleX: number | null = null;
  private _cfg_scaleY: number | null = null;
  private m_resourceID: ResId;
  private resting = false;
  private hiddenAsMissing = false;
  private awaitingReady: (() => void)[] = [];

  constructor(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number = ACTION_DIRECT.SHOW,
    action = ACTION_TYPE.STAND,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
    fightFlag = false,
    speed = 0,
    private readonly scaleAfterAttack = 0,
  ) {
    super(resourceType);
    this.transient = true;
    this.sprite = Object.assign(this.addComponent(Sprite), { type: 'simple', sizeMode: 'raw', trim: false });
    this.sprite.isAnima = true;
    this.sprite.DA = NEVER_PACK;
    this.clipBody = this.addComponent(ClipBody);
    this.clipBody.onAttackEnd = () => this.endAttack();
    this.addComponent(AiaBsC).pNode = this;
    this.frameRateNum = fightFlag ? AiaCfg.I.ACTION_FRAMERATE_OTHER : AiaCfg.I.ACTION_FRAMERATE;
    this.frameSetRate = speed || 1;
    this.warpOnCreate = wrapMode;
    this.contextOnCreate = context;
    this.request = { wrapMode };
    this.m_resourceID = resourceID;
    this.resourceType = resourceType;
    this.resourceAction = action;
    this.resourceDirect = direct;
    this.createAction(resourceID, resourceType, direct, action, wrapMode, endCallback, context);
  }

  get resourceID(): ResId {
    return this.m_resourceID;
  }

  set resourceID(id: ResId) {
    if (String(id) !== String(this.m_resourceID)) this.cleanUse();
    this.m_resourceID = id;
  }

  get isUsed(): boolean {
    return this._isUsed;
  }

  set isUsed(used: boolean) {
    this._isUsed = used;
    if (!used) this.cleanSP();
  }

  /** Nothing shows yet, but something is on its way. */
  get isAwaited(): boolean {
    return this.__p__ !== null && this.sprite.spriteFrame === null;
  }

  /** The facing of the sheet. */
  get realDirct(): number {
    return drawnFacing(this.resourceDirect);
  }

  get cfgScaleX(): number {
    return this._cfg_scaleX ?? this.scaleX;
  }

  get cfgScaleY(): number {
    return this._cfg_scaleY ?? this.scaleY;
  }

  /** How far the shown frame reaches above the ground; 0 without one. */
  get top(): number {
    const frame = this.sprite.spriteFrame;
    return frame ? ((frame.originalSize.height / 2 - frame.corner.y) / frame.scale) * this.cfgScaleY : 0;
  }

  getCurrentClipPath(): string {
    return AiaCfg.I.getActionResPath(this.resourceID, this.resourceType, this.realDirct, this.resourceAction);
  }

  getScheduler(): Component {
    return sceneScheduler();
  }

  createAction(
    resourceID: ResId,
    resourceType: ACTION_RES_TYPE,
    direct: number | null = null,
    action: ACTION_TYPE | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
  ): void {
    if (resourceType !== this.resourceType) this.cleanUse();
    this.resourceID = resourceID;
    this.resourceType = resourceType;
    this.playAction(action, direct, wrapMode, endCallback, context);
  }

  /**
   * Null keeps the action or the facing. An attack plays once and always starts anew. `endCallback` comes after one
   * round of the clip, and also when the sheet cannot be had, so that nobody waits for ever.
   */
  playAction(
    action: ACTION_TYPE | null,
    direct: number | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
    startCallback: Request['startCallback'] = null,
  ): void {
    const strikes = action !== null && this.strikes(action);
    const unchanged =
      (action ?? this.resourceAction) === this.resourceAction &&
      (direct ?? this.resourceDirect) === this.resourceDirect;
    if (unchanged && this.upToDate && !strikes && !this.forcePlay) return;
    this.takePose(action, direct);
    const wrap = this.strikes(this.resourceAction) ? 'once' : wrapMode;
    // A fallen figure that is turned, or changes its clothes, stays down.
    if (action === null && this.request.hold) this.show(this.request);
    else this.show({ wrapMode: wrap, endCallback, context, startCallback });
  }

  /** Calls back once nothing is on its way: the sheet shows, or is missing, failed or refused. */
  whenReady(callback: () => void): void {
    if (this.__p__) this.awaitingReady.push(callback);
    else callback();
  }

  /** Waits for no sheet any more, and says so to those who wait with it. */
  settle(): void {
    this.__p__ = null;
    this.timers.cancel(LOAD);
    if (this.awaitingReady.length > 0) for (const callback of this.awaitingReady.splice(0)) callback();
  }

  /** Takes effect with the next action. */
  changeSpeed(rate: number): void {
    this.frameSetRate = rate;
  }

  /** Shows the same moment of the same action as another part. */
  keepInStepWith(leader: AiaBse): void {
    const own = this.clipBody.state;
    const theirs = leader.clipBody.state;
    if (own && theirs && own.clip.name === theirs.clip.name) own.time = theirs.time;
  }

  setAinScaleNew(resourceID: ResId, resourceType: string): void {
    const factor = modelScale(resourceID, resourceType, this.getCurrentClipPath());
    const unchanged = Math.abs(this._cfg_scaleY ?? 1) === factor;
    this._cfg_scaleX = this.scaleX < 0 ? -factor : factor;
    this._cfg_scaleY = this.scaleY < 0 ? -factor : factor;
    // While the factor stays, so does a size that the owner has given the part.
    if (this.scale !== 0 && !unchanged) this.setScale(this._cfg_scaleX, this._cfg_scaleY);
  }

  /** The model-scale table alone sizes a part. */
  setAniScale(_value: number): void {}

  /** Marks the ground point, for checking sheets. */
  showCenterPoint(color = Color.WHITE): void {
    const dot = new Node('centre');
    const graphics = dot.addComponent(Graphics);
    graphics.fillColor = color;
    graphics.circle(0, 0, 10);
    graphics.fill();
    this.addChild(dot);
  }

  /** A part in a hidden panel loads nothing, and catches up when the panel shows again. */
  setResting(resting: boolean): void {
    this.resting = resting;
    if (!resting && this.waitsToShow) this.show(this.request);
  }

  /** Gives back all sheets. The node stays, to be used again, unless `destroyToo` is set. */
  override release(destroyToo = false): void {
    this.timers.clear();
    this.awaitingReady = [];
    this.waitsToShow = false;
    this.cleanSP();
    this.stopAllActions();
    this.cleanUse();
    this.sprite.spriteFrame = null;
    if (destroyToo) super.destroy();
  }

  override destroy(): void {
    this.release(true);
  }

  cleanUse(): void {
    for (const path of this.resPathArray.splice(0)) ResMgr.I.uses.releaseRes(path, 'atlas');
    this.clipBody.stop();
    this.clipBody.clips = [];
    this.timers.cancel(LOAD);
    this.__p__ = null;
    this.upToDate = false;
  }

  cleanSP(): void {
    if (this.__p__) this.upToDate = false;
    this.__p__ = null;
    this.refreahLY = null;
    this.refreahLYContent = null;
  }

  protected takePose(action: ACTION_TYPE | null, direct: number | null): void {
    if (action !== null) {
      this.prevAction = this.resourceAction;
      this.resourceAction = action;
    }
    this.resourceDirect = direct ?? this.resourceDirect;
    mirror(this, isMirrored(this.resourceDirect));
  }

  protected show(request: Request): void {
    if (!this.isValid) return;
    this.request = request;
    this.waitsToShow = this._cleanAndRefuse || this.resting;
    this.upToDate = !this.waitsToShow;
    if (this.waitsToShow) {
      this.clipBody.stop();
      this.settleHold();
      return;
    }
    const clip = this.clipBody.getClip(this.clipName);
    if (clip) {
      this.play(clip);
      return;
    }
    const path = this.getCurrentClipPath();
    const atlas = loader.get('atlas', path);
    if (atlas) this.take(atlas, path);
    else this.load(path);
  }

  private get clipName(): string {
    return AiaCfg.I.getActionName(this.resourceDirect, this.resourceAction);
  }

  private strikes(action: ACTION_TYPE): boolean {
    return action === ACTION_TYPE.ATTACK || (isAttacking(action) && !isMount(this.resourceType));
  }

  private load(path: string): void {
    // An attack left running would go on into its hit and fallen frames.
    if (this.clipBody.currentClip?.events.length) this.clipBody.stop();
    if (this.__p__ === path) return;
    if (!(`${path.slice(SHEETS.length)}.plist` in ResMgr.I.actionResMap)) {
      this.clipBody.stop();
      this.sprite.spriteFrame = null;
      this.hiddenAsMissing ||= this.active;
      this.active = false;
      this.giveUp();
      return;
    }
    this.__p__ = path;
    const onLoaded = (atlas: SpriteAtlas) => {
      if (this.__p__ === path) return this.take(atlas, path);
      if (this.isAwaited && folderOf(path) === folderOf(this.getCurrentClipPath())) this.showMeanwhile(atlas);
      // Counted and given back, which starts its release delay.
      ResMgr.I.uses.useRes(path, 'atlas');
      ResMgr.I.uses.releaseRes(path, 'atlas');
    };
    const onFailed = () => {
      if (this.__p__ !== path) return;
      this.upToDate = false;
      this.giveUp();
    };
    // A frame later: whoever makes a part may still refuse it.
    this.timers.after(LOAD, 0, () => {
      if (this.resting) {
        this.show(this.request);
        return;
      }
      const request = ResMgr.I.getAtlasImage(path, onLoaded, this, undefined, onFailed);
      request.takesBlank = true;
      if (this.resourceType === ACTION_RES_TYPE.SKILL) request.priority = Priority.effect;
    });
  }

  /** On a slow line a figure turns faster than its sheets arrive, and another pose is better than none. */
  private showMeanwhile(atlas: SpriteAtlas): void {
    this.setAinScaleNew(this.resourceID, this.resourceType);
    this.sprite.spriteFrame = atlas.getSpriteFrames()[0];
    this.tellOwner();
  }

  private tellOwner(): void {
    if (isValid(this.refreahLYContent)) this.refreahLY?.call(this.refreahLYContent);
  }

  private giveUp(): void {
    this.armEnd(0);
    this.settleHold();
  }

  private settleHold(): void {
    const { hold, context } = this.request;
    this.settle();
    if (!hold?.done) return;
    const { done } = hold;
    hold.done = null;
    done.call(context);
  }

  private take(atlas: SpriteAtlas, path: string): void {
    if (!this.resPathArray.includes(path)) {
      this.resPathArray.push(path);
      ResMgr.I.uses.useRes(path, 'atlas', atlas);
    }
    const clip = this.loadClip(atlas, this.clipName, this.resourceDirect, this.resourceAction);
    if (clip) this.play(clip);
    else this.giveUp();
    this.tellOwner();
  }

  private loadClip(atlas: SpriteAtlas, name: string, direct: number, action: ACTION_TYPE): AnimationClip | null {
    try {
      const clip = AnimationClip.fromFrames(atlas.getSpriteFrames(), this.frameRateNum, name);
      if (isAttacking(action) && !isMount(this.resourceType)) {
        const cut = direct < 0 ? 0 : (AiaCfg.I.DEATH_FRAME - 2) / this.frameRateNum;
        clip.events = [{ time: Math.max(0, clip.duration + cut), func: 'attackFrameEvent' }];
      }
      this.clipBody.addClip(clip);
      return clip;
    } catch (error) {
      console.error(`loadClip 发生错误:${error instanceof Error ? error.stack : error}`);
      return null;
    }
  }

  private play(clip: AnimationClip): void {
    const { wrapMode, hold, startCallback, context } = this.request;
    if (this.hiddenAsMissing) this.active = true;
    this.hiddenAsMissing = false;
    this.setAinScaleNew(this.resourceID, this.resourceType);
    if (hold) {
      this.clipBody.showFrame(clip.name, hold.frame < 0 ? clip.frames.length + hold.frame : hold.frame);
      this.settleHold();
      return;
    }
    this.opacity = 255;
    clip.wrapMode = wrapMode;
    this.clipBody.play(clip.name).speed = this.frameSetRate;
    this.armEnd(clip.duration / this.frameSetRate);
    this.request = { wrapMode };
    startCallback?.call(context, 'play');
    this.settle();
  }

  private armEnd(seconds: number): void {
    const { request } = this;
    const { endCallback, context } = request;
    if (endCallback) this.timers.after(request, seconds, () => endCallback.call(context));
  }

  private endAttack(): void {
    this.playAction(afterAttack(this.prevAction));
    if (this.scaleAfterAttack) this.scale = this.scaleAfterAttack;
  }
}
