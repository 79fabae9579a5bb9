import { act, type Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { SmallOptions } from '#m/ui/windowOptions';
import { DailyPage, DailyTab } from '#s/m/daily/ids';
import { GemM } from '#s/m/gem/GemM';
import { GuardState } from '#s/m/gem/ids';
import { showSparringLog } from '#s/m/mail/showSparringLog';
import { showSYRept } from '#s/m/newAct/shenYu/openers';
import { ChtM } from '#s/m/newCht/ChtM';
import { CCType } from '#s/m/newCht/kinds';
import { PetM } from '#s/m/pet/PetM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { isBuilt, openBig } from '#s/uts/openBig';
import { FUNCTION } from './functionIds';
import { type DueNotice, LobbyPlugs } from './LobbyPlugs';

const BAG = 'p/m/bag/Bag';

const openDaily = (page: DailyPage) => Views.Daily.Show(DailyTab.activities, page);

function openSmall(options: SmallOptions): void {
  if (isBuilt(options.prefabName)) UIMgr.I.showWindowFrameSmall(options);
}

/** The notice bar: small buttons that appear when something has happened to the player, and lead there. */
export class EasyBt extends CmpBse {
  declare static readonly I: EasyBt | null;

  /** Escort robbed, private message, sect mountain robbed, mail, pet card. */
  Bt_BJ!: Node;
  btn_pilTalk!: Node;
  Bt_BQ!: Node;
  btnEmail!: Node;
  btnHe!: Node;
  /** The tournament: sign up, and it begins. */
  Bt_BaoM!: Node;
  Bt_Sai!: Node;
  /** Divine-domain reports, escort and trade-run rewards, totems lost, outbid, sparring result. */
  btnShen!: Node;
  btnHu!: Node;
  btnPao!: Node;
  tuteng!: Node;
  paiBtn!: Node;
  qiecuoBtn!: Node;
  btnGuard!: Node;

  /** The guard spirit's state as last seen. */
  curGurStage = GuardState.locked;

  override start(): void {
    this.listen();
    this.bindTaps();
    this.GuraACt();
    if (GemM.I.isNetGura) this.GuraS();
    const { btnEmail, btnHe, btnHu, btnPao, tuteng, btnShen, paiBtn, qiecuoBtn } = this;
    for (const button of [btnEmail, btnHe, btnHu, btnPao, tuteng, btnShen, paiBtn, qiecuoBtn]) this.AnimS(button);
    for (const notice of ['Bt_BJ', 'Bt_BQ', 'btnShen', 'btnHu', 'btnPao', 'tuteng', 'Bt_BaoM', 'Bt_Sai'] as const)
      this.showIfDue(notice);
    this.uptPai();
    this.malShw();
    this.HShw();
    // What was written while the player was away came with the login.
    if (ChtM.I.hasUnreadWhisper) this.btnMiYu(1);
  }

  private listen(): void {
    const shows = (button: Node) => () => {
      button.active = true;
    };
    const asks = (notice: DueNotice) => () => this.showIfDue(notice);
    this.addE(EId.On_S2CBeRob, asks('Bt_BJ'));
    this.addE(EId.On_SM_BeiQiang, asks('Bt_BQ'));
    this.addE(EId.On_NBACloseNoti, () => (this.Bt_Sai.active = false));
    this.addE(EId.On_NBAState, asks('Bt_Sai'));
    this.addE(EId.On_QieCuo_SUCC, shows(this.qiecuoBtn));
    this.addEach([EId.On_NBAState, EId.On_NBASignCount], asks('Bt_BaoM'));
    this.addEach([EId.On_SYMap_ReadReports, EId.On_SYMap_UpdateReports, EId.On_SYMap_DeleteReports], asks('btnShen'));
    this.addE(EId.On_S2CWestExp, asks('btnHu'));
    this.addE(EId.On_Trade_RTip, asks('btnPao'));
    this.addE(EId.On_PetTotemNotState, asks('tuteng'));
    this.addE(EId.On_New_MiYu, this.btnMiYu);
    // At that very second the client's clock may still have it running.
    this.addE(EId.On_GuardOverTime, shows(this.btnGuard));
    this.addE(RoleM.I.getAttrEId('Guard'), this.GuraS);
    this.addE(EId.On_GuardBuy, this.GuraACt);
    this.addE(EId.On_RedDot_State_Change, this.malShw);
    this.addE(EId.On_RedDot_State_Change, this.HShw);
    this.addE(RoleM.I.getAttrEId('Auction_BeOvertaken'), this.uptPai);
  }

  private bindTaps(): void {
    const stays = (button: Node, open: () => void) => UIMgr.I.clk(button, open, this);
    const goes = (button: Node, open: () => void) =>
      stays(button, () => {
        button.active = false;
        open();
      });
    goes(this.Bt_BJ, () => {
      openDaily(DailyPage.escort);
      Views.RobRcd.Show();
    });
    goes(this.Bt_BQ, () => {
      const btnType = MsgBoxBtnType.Cancel_Confirm;
      openSmall({ prefabName: 'p/m/sect/montan/MthBQ', btnType, size: { width: 650, height: 410 } });
    });
    goes(this.btnGuard, () => Views.ElfTip.Show(GemM.I.guardState === GuardState.expired));
    goes(this.btn_pilTalk, () => Views.NewCht.ShowChannel(CCType.CCT_MiYu));
    goes(this.Bt_BaoM, () => Link.I.To(FUNCTION.tournament));
    goes(this.Bt_Sai, () => Link.I.To(FUNCTION.tournament));
    goes(this.qiecuoBtn, showSparringLog);
    goes(this.tuteng, () => {
      PetM.I.TotemPushState = false;
      Views.TotePus.Show();
    });
    stays(this.btnEmail, () => openBig({ prefabName: BAG, selectedIndex: 1 }, 1));
    stays(this.btnHe, () => openBig('p/m/pet/PetCrd', 1));
    stays(this.btnShen, () => showSYRept());
    stays(this.btnHu, () => openDaily(DailyPage.escort));
    stays(this.btnPao, () => openDaily(DailyPage.trade));
    stays(this.paiBtn, () => {
      const [functionId] = RoleM.I.d.Auction_BeOvertaken.split('|');
      if (functionId) Link.I.To(functionId);
    });
  }

  /** A short shake, now and then. */
  private AnimS(button: Node): void {
    const shake = [12, -12, 8, 0].map((angle) => act.rotateTo(0.08, angle));
    button.need('icon').runAction(act.repeatForever(act.sequence(...shake, act.wait(1.6))));
  }

  private showIfDue(notice: DueNotice): void {
    this[notice].active = LobbyPlugs.I.due[notice]?.() ?? false;
  }

  private btnMiYu(unread: number): void {
    this.btn_pilTalk.active = unread === 1;
  }

  private malShw(): void {
    this.btnEmail.active = RDM.I.getDataById(RId.Mail_Btn).isShow;
  }

  private HShw(): void {
    this.showIfDue('btnHe');
  }

  private uptPai(): void {
    this.paiBtn.active = RoleM.I.d.Auction_BeOvertaken !== '';
  }

  /** The guard spirit has run out, or has just been given. */
  private GuraS(): void {
    const state = GemM.I.guardState;
    const isNew = this.curGurStage === GuardState.locked && state === GuardState.active;
    if (isNew || state === GuardState.expired) this.btnGuard.active = true;
    this.curGurStage = state;
  }

  private GuraACt(): void {
    this.btnGuard.active = false;
    this.curGurStage = GemM.I.guardState;
  }
}
