/*
 * Shows the scenery, title and description of the current stage over a change of map and counts
 * down from five. When the countdown ends, the texts and the button are hidden, the cloud
 * animation plays once and its end closes the overlay. Without a stage, or without clouds, it
 * closes straight away.
 */
import { Animation, type Label, type Node, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { fadeIn } from '#m/ui/windowMotion';
import { setSprite } from '#m/uts/sprites';
import { AmeN } from '#s/m/ameTip/AmeN';
import { GKM } from '../GKM';
import { showScenery } from './scenery';

/** The clouds that cover a change of map and name the new one. They are decoration: it closes without them too. */
export class ChnMap extends CmpBse {
  aniNd!: Node;
  titlBg!: Node;
  scenery!: Sprite;
  titlSp!: Sprite;
  descSp!: Sprite;
  btnGo!: Node;
  timeLb!: Label;
  timerTime = 5;

  override onLoad(): void {
    const stage = GKM.I.getCurrStage();
    if (!stage) {
      this.colse();
      return;
    }
    AmeN.I.onFStart();
    showScenery(this.scenery, stage.MapId);
    setSprite(this.titlSp, `i/m/guanKa/title/${stage.SRes}`);
    setSprite(this.descSp, `i/m/guanKa/desc/${stage.SPoe}`);
    UIMgr.I.createUi({ prefabName: 'e/prefab/yunwusankai/yunwusankai', parent: this.aniNd });
    fadeIn(this.node);
    this.showCount();
    this.schedule(this.timerUpdate, 1);
  }

  override onDestroy(): void {
    AmeN.I.onFEnd();
  }

  timerUpdate(): void {
    this.timerTime--;
    this.showCount();
    if (this.timerTime === 0) this.timerFinish();
  }

  timerFinish(): void {
    // An early call would otherwise leave the ticks running, and they would reach zero and finish
    // a second time.
    this.unschedule(this.timerUpdate);
    // The prefab asked for in onLoad stands here as the first child; until it does, there is no
    // animation to wait for.
    const clouds = this.aniNd.children[0]?.getComponent(Animation);
    if (!clouds) {
      this.colse();
      return;
    }
    for (const node of [this.btnGo, this.titlBg, this.titlSp.node, this.descSp.node, this.timeLb.node]) {
      node.active = false;
    }
    clouds.once('finished', this.colse, this);
    clouds.play();
  }

  private showCount(): void {
    this.timeLb.string = `${this.timerTime}S后自动前往`;
  }
}
