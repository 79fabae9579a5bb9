import { Emitter } from '../core/Emitter';
import type { Size } from '../core/geometry';
import { ActionList } from '../motion/ActionList';
import { Playback } from '../motion/Playback';
import { typefaces } from '../text/typefaces';
import { Layout } from '../ui/Layout';
import { Canvas } from './Canvas';
import { finishDestruction, runLateUpdates, runStarts, runUpdates } from './lifecycle';
import { Node } from './Node';
import { Timers } from './Timers';

export const DESIGN_SIZE: Readonly<Size> = { width: 720, height: 1280 };

/** After a pause the world goes on from where it was, instead of leaping. */
const LONGEST_STEP = 0.1;

export interface StageEvents {
  /** The page's window changed; `windowSize` is up to date. Whoever owns the root size answers with `setSize`. */
  'window-resize': [];
  /** The root size changed. */
  resize: [];
  /** With the `code` of the key, such as "F6"; silent while the player types in an edit box. */
  keydown: [code: string];
  /** The last thing of a frame before it is drawn. */
  'frame-end': [dt: number];
}

/** The one scene, its size and its clock. A test turns the clock with `step`; in the browser `startEngine` does. */
export class Stage extends Emitter<StageEvents> {
  frameRate = 30;
  /** Frames stepped so far. */
  frame = 0;
  /** In seconds, as the frames have shown it: while nothing is drawn it stands still. */
  time = 0;
  /** Of the page's window, in CSS pixels. */
  windowSize: Size = { ...DESIGN_SIZE };
  private pixelDensity = 1;
  private rootSize: Size = { ...DESIGN_SIZE };
  private sceneNode: Node | null = null;

  /** Screen pixels per design pixel: what text must be drawn at to be crisp. */
  get density(): number {
    return this.pixelDensity;
  }

  set density(value: number) {
    this.pixelDensity = typefaces.density = value;
  }

  /** The top of the tree. Its space is world space. */
  get scene(): Node {
    if (!this.sceneNode) {
      this.sceneNode = new Node();
      this.sceneNode.activeInHierarchy = true;
    }
    return this.sceneNode;
  }

  /** The node "Canvas": as large as the root, its origin in the centre of the screen. */
  get canvas(): Node {
    let canvas = this.scene.getChildByName('Canvas');
    if (!canvas) {
      canvas = new Node('Canvas');
      canvas.addComponent(Canvas);
      this.fit(canvas);
      this.scene.addChild(canvas);
    }
    return canvas;
  }

  /** The area that is fitted into the window, in design pixels. */
  get size(): Readonly<Size> {
    return this.rootSize;
  }

  setSize(width: number, height: number): void {
    if (this.rootSize.width === width && this.rootSize.height === height) return;
    this.rootSize = { width, height };
    this.fit(this.canvas);
    this.emit('resize');
  }

  /** From the top of the scene: "Canvas/root". */
  find(path: string): Node | null {
    return this.scene.find(path);
  }

  /** One frame, without the drawing. */
  step(seconds = 1 / this.frameRate): void {
    const dt = Math.min(seconds, LONGEST_STEP);
    this.frame++;
    this.time += dt;
    Timers.tickAll(dt);
    ActionList.tickAll(dt);
    runStarts();
    runUpdates(dt);
    Playback.tickAll(dt);
    runLateUpdates(dt);
    // After the late updates, because label images, and so text sizes, are made there.
    Layout.updateAll();
    finishDestruction();
    this.emit('frame-end', dt);
  }

  /** As many frames as fill the time. */
  advance(seconds: number): void {
    for (let frames = Math.ceil(seconds * this.frameRate - 1e-6); frames > 0; frames--) this.step();
  }

  /** Destroys everything on the scene, now. */
  clear(): void {
    this.scene.clearChildren();
    finishDestruction();
  }

  private fit(canvas: Node): void {
    const { width, height } = this.rootSize;
    canvas.setPosition(width / 2, height / 2);
    canvas.setContentSize(width, height);
  }
}

export const stage = new Stage();
