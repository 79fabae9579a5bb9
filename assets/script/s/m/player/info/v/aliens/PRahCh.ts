import type { Label, Node, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { Attribute } from '#s/com/attr/AttrModel';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { PInfoM } from '../../PInfoM';
import { PRhEaI } from './PRhEaI';

/** A name plate of another player: its pieces, its fight value and its suit effects. */
export class PRahCh extends WinMi {
  static Show(plateId: number, title: string): void {
    UIMgr.I.showWindowFrameMiddle<PRahCh>({ prefabName: 'p/m/player/info/PRahCh', title }, plateId);
  }

  nEahIcn!: Node;
  power!: ZhanLiNode;
  rSuitEffct!: RichText;
  chpAct!: Label;

  mpId = 1;

  override onShow([plateId]: number[]): void {
    const player = PInfoM.I;
    this.mpId = plateId;
    PRhEaI.Show(this.nEahIcn, plateId);
    this.power.showSum({
      套装总属性: Attribute.Sum([...player.mpSuitAttr(plateId)]),
      强化总属性: Attribute.Sum([...player.aliens.sthAttr(plateId)]),
      升星总属性: player.aliens.starAttr(plateId),
    });
    this.rSuitEffct.string = player.getMPSuitInfo(plateId).str;
    this.chpAct.string = `激活${player.gMPCount(plateId)}/${player.gPosCount(plateId)}`;
  }
}
