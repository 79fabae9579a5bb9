import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { str2Array } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { showBoss } from '../../v/showBoss';
import type { Floor } from '../ToweM';
import { TOWERTYPE } from '../towers';
import { enterTower, levelHint } from './enterTower';
import { FloorItem, FloorState } from './FloorItem';
import { XnTTPR } from './XnTTPR';

/** A floor of the fairy-boy tower: a picture with its boss, and on the current one the way in. */
export class XTTLIt extends FloorItem {
  BJ_Ic!: Sprite;
  Ani_Role!: Node;
  N_YTG!: Node;
  bt_Reward!: Node;
  node_ZL!: Node;
  lbl_ZL!: Label;
  btn_Go!: Node;
  Tipes!: Label;
  Y_Cloud!: Node;

  private prize = '';

  showPrize(): void {
    if (this.prize) XnTTPR.show(str2Array(this.prize));
  }

  enter(): void {
    enterTower(TOWERTYPE.XIANTONG);
  }

  protected draw({ BossId, SP, Re_Fv }: Floor, state: FloorState): void {
    const isCurrent = state === FloorState.current;
    this.prize = isCurrent ? SP : '';
    this.N_YTG.active = state === FloorState.cleared;
    this.Y_Cloud.active = state === FloorState.locked;
    this.bt_Reward.active = this.node_ZL.active = isCurrent;
    this.lbl_ZL.string = String(Re_Fv);
    this.Tipes.string = isCurrent ? levelHint(TOWERTYPE.XIANTONG) : '';
    this.btn_Go.active = isCurrent && !this.Tipes.string;
    setSprite(this.BJ_Ic, `i/m/fuBen/tower/xianT/bg_xtt0${this.N_YTG.active ? 1 : 2}`, null, 'jpg');
    showBoss(this.Ani_Role, Config.I.Cfg_Monster_Data[BossId]?.AnimId);
  }
}
