import type { Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { brown, green } from '#m/uts/colors';
import { SetGrey, setSprite } from '#m/uts/sprites';
import type { IWantTaskData } from '../WantM';

/** One way to become stronger: its rating, progress and the button that leads there. */
export class WntItm extends CmpBse {
  icon!: Sprite;
  title!: Label;
  stars!: Node;
  desc!: Label;
  score!: Label;
  progress!: Label;
  btnGo!: Node;

  private functionId = 0;

  sData({ Id, Anim, Name, Star, Desc, Prize, Count, TargetCount, ClientFuncId }: IWantTaskData): void {
    this.functionId = ClientFuncId;
    this.node.name = `way${Id}`;
    this.icon.node.active = Anim !== '';
    if (Anim) setSprite(this.icon, `i/m/iWant/${Anim}`);
    this.title.string = Name;
    for (const [index, star] of this.stars.children.entries()) {
      setSprite(star.$Sprite, index < Star ? 'i/com/b/star2' : 'i/com/b/star1');
    }
    this.desc.string = Desc;
    this.score.string = Prize > 0 ? String(Prize) : '';
    this.progress.string = Prize > 0 ? `(${Count}/${TargetCount})` : '';
    this.progress.node.color = Count >= TargetCount ? green() : brown();
    SetGrey(this.btnGo, !OpenLmtM.CalcLimit(ClientFuncId, false));
  }

  go(): void {
    Link.I.To(this.functionId);
  }
}
