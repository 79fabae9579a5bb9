import { act, isValid, type Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { CmpBse } from '#m/ui/CmpBse';

const BOUNCE = { height: 100, seconds: 0.5 };
const EFFECTS = 'e/newAct/shenYu/';
const GLOW_LIFT = 30;
const GROUND = { x: 10, y: 30, scale: 1.2, order: -1 };

/** The arrow over a site of the dungeon's map: the seconds until one may go there, or the light that calls. */
export class SyfbZy extends CmpBse {
  label!: Label;
  nodeZy!: Node;

  private effect_node1: Node | null = null;
  private effect_node2: Node | null = null;
  private glows = false;

  override onLoad(): void {
    this.startAction();
  }

  startAction(): void {
    const { x, y } = this.nodeZy;
    const { height, seconds } = BOUNCE;
    const bounce = act.sequence(act.moveTo(seconds, x, y + height), act.moveTo(seconds, x, y));
    this.nodeZy.runAction(act.repeatForever(bounce));
  }

  updateTime(seconds: number): void {
    this.setActive(true);
    this.nodeZy.active = seconds > 0;
    this.label.string = String(seconds);
    if (seconds > 0) this.hideEffect();
    else this.showEffect();
  }

  setActive(isShown: boolean): void {
    if (this.node.active === isShown) return;
    this.node.active = isShown;
    if (isShown) this.showEffect();
    else this.hideEffect();
  }

  showEffect(): void {
    this.glows = true;
    this.effect_node1 ??= light('ui_8265', this.node, { y: GLOW_LIFT });
    const { x, y } = this.node;
    const at = { x: x + GROUND.x, y: y + GROUND.y, scale: GROUND.scale, zIndex: GROUND.order };
    this.effect_node2 ??= MapCfg.I.actionLayer && light('ui_8266', MapCfg.I.actionLayer, at);
    this.refreshGlows();
  }

  hideEffect(): void {
    this.glows = false;
    this.refreshGlows();
  }

  override onDestroy(): void {
    if (isValid(this.effect_node2)) this.effect_node2.destroy();
  }

  private refreshGlows(): void {
    for (const glow of [this.effect_node1, this.effect_node2]) if (isValid(glow)) glow.active = this.glows;
  }
}

/** It stands before its sheet is in, so that there is never a second one. */
function light(sheet: string, parent: Node, place: Partial<Node>): Node {
  const holder = Object.assign(new Node(sheet), place);
  parent.addChild(holder, place.zIndex);
  AiaCfg.I.showEffect(EFFECTS + sheet, holder, 'loop');
  return holder;
}
