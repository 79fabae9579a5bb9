import { act, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { Bottom1 } from '#s/m/main/Bottom1';
import { FUNCTION } from '#s/m/main/functionIds';
import { flash } from '#s/uts/flash';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { SScene } from './SScene';

/** The leaves stand a little ajar, shut tight, and then swing out of the screen. */
const SHUT = 0;
const OPEN = 480;

/** The gate before the home scene, for a role that has no sect yet. */
export class SecDor extends CmpBse {
  declare static readonly I: SecDor | null;

  static Show(): void {
    if (!SecDor.I) UIMgr.I.openPanel(UI_PH.SecDor, GmMgr.I.topUI, { once: true });
  }

  n_DCol!: Node;
  n_LDoor!: Node;
  n_RDoor!: Node;
  n_DAni!: Node;
  btn_add!: Node;
  n_JY!: Node;

  private isTapped = false;

  override start(): void {
    if (Bottom1.I) Bottom1.I.isSect = false;
    SectM.I.addAni('e/sect/ui_6410', this.btn_add, 1);
    SScene.Show();
    SectN.I.CJoin({ refused: () => this.turnAway() });
    if (!GuideM.I.getTaskS()) this.guide({ Node: this.btn_add, tips: '加入仙宗', type: 1, direct: 1, ren: 1 });
  }

  join(): void {
    if (this.isTapped) return;
    this.isTapped = true;
    flash(this.n_DAni, 'e/sect/ui_6409');
    this.n_JY.runAction(act.fadeTo(0.5, 0));
    for (const fading of [this.n_DAni, this.n_DCol]) fading.runAction(act.sequence(act.wait(0.6), act.fadeTo(0.8, 0)));
    const swing = (side: number) =>
      act.sequence(act.moveTo(0.3, side * SHUT, 0, 'sineIn'), act.wait(0.3), act.moveTo(1, side * OPEN, 0, 'sineIn'));
    this.n_LDoor.runAction(swing(-1));
    this.n_RDoor.runAction(
      act.sequence(
        swing(1),
        act.call(() => this.arrive()),
      ),
    );
  }

  private arrive(): void {
    this.colse();
    this.guide({ Node: SScene.I?.b_close, tips: '返回', type: 1, direct: 2, NCom: true });
  }

  private turnAway(): void {
    SScene.I?.colse();
    if (this.isValid) this.colse();
  }

  private guide(anchor: GA): void {
    if (GuideM.I.Doing) E.I.onE(EId.On_XSYD, GuideM.I.funcId === FUNCTION.sect ? [anchor] : []);
  }
}
