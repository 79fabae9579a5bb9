import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { RnkCptM } from '../RnkCptM';

const IMAGES = 'i/m/boss/rnkCpt/img_';

/** A boss in the list of the rank challenge. */
export class RnkCIt extends CmpBse {
  /** Draws the boss at that index of the model's list into a cell. */
  static render(
    item: Node,
    index: number,
    chosenId: number,
    checksBadge: boolean,
    onTap: (jjId: number) => void,
  ): void {
    const { JJId, State } = RnkCptM.I.datas[index];
    const monster = RnkCptM.I.getMonsterConfigByJJId(JJId);
    const cell = item.need('', RnkCIt);
    cell.onTap = monster ? onTap : null;
    if (!monster) return;
    item.name = `RnkCIt${index}`;
    cell.init(JJId, monster.Name, monster.AnimId, State, checksBadge);
    if (JJId === chosenId) cell.select();
  }

  ground!: Sprite;
  head!: Sprite;
  stateMark!: Sprite;
  bossName!: Label;
  chosen!: Node;
  redDot!: Node;

  private jjId = 0;
  private checksBadge = false;
  private onTap: ((jjId: number) => void) | null = null;

  override start(): void {
    this.addE(EId.On_S2CBangDanJJStateInfo, ({ JJId, State }) => JJId === this.jjId && this.updateState(State));
    this.addE(EId.On_RedDot_State_Change, this.showDot);
  }

  init(jjId: number, name: string, animId: number, state: number, checksBadge = false): void {
    this.jjId = jjId;
    this.checksBadge = checksBadge;
    this.bossName.string = name;
    setSprite(this.head, `i/m/pHdIcn/${animId}`);
    this.updateState(state);
    this.unselect();
  }

  updateState(state: number): void {
    setSprite(this.stateMark, IMAGES + (state ? 'suxing' : 'chenshui'));
    this.head.grey = !state;
    this.showDot();
  }

  select(): void {
    setSprite(this.ground, `${IMAGES}jingji1`);
    this.chosen.active = true;
    this.showDot();
  }

  unselect(): void {
    setSprite(this.ground, `${IMAGES}jingji2`);
    this.chosen.active = false;
  }

  tapped(): void {
    if (!this.chosen.active) this.onTap?.(this.jjId);
  }

  private showDot(): void {
    this.redDot.active = this.checksBadge && RnkCptM.I.isShowRedDotByJJID(this.jjId);
  }
}
