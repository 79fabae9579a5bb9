import { Button, type Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { String2Items } from '#m/uts/itemTexts';
import { SetGrey } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { RewardM } from '#s/com/model/RewardM';
import { showContestant } from '#s/m/match/com/v/contestants';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CKingPlayer } from '#types/proto';
import { ArenaN } from '../../ArenaN';
import { WZZBRd } from './WZZBRd';
import { WZZBRk } from './WZZBRk';

/** The king's hall, from which the first-generation rankings open. */
export class KFWZ extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<KFWZ>({ prefabName: 'p/m/arena/KFWZ', selectedIndex: tab, showSui: true }, tab);
  }

  figure!: Node;
  vacant!: Node;
  nick!: Label;
  reward!: Node;
  btnWorship!: Node;

  override start(): void {
    this.addE(RoleM.I.getAttrEId('KingRespect'), this.refresh);
    this.addE(EId.On_S2CKingPlayer, this.drawKing);
    this.refresh();
    ArenaN.I.C2SKingPlayer();
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this.refresh();
  }

  worship(): void {
    ArenaN.I.C2SKingRespect();
  }

  openRanking(): void {
    WZZBRk.Show();
  }

  openWeek(): void {
    WZZBRd.Show();
  }

  private refresh(): void {
    const [first] = String2Items(RewardM.I.gReward(Config.I.Cfg_Config_Data.KingRespectPrize));
    if (first) ViewBlock.ShowItems(this.reward, `${first.id}:${first.num}`);
    const isDone = RoleM.I.d.KingRespect === 1;
    this.btnWorship.need('', Button).interactable = !isDone;
    SetGrey(this.btnWorship, isDone);
  }

  private drawKing(king: S2CKingPlayer): void {
    if (king.Id <= 0) return;
    const record = RoleM.I.GetUser(king).d;
    this.vacant.active = false;
    this.nick.string = WorldStrFormat(king.World) + record.Nick;
    showContestant(this.figure, record);
  }
}
