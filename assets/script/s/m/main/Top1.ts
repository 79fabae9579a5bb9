import { act, Label, type Node, type Sprite } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { MapData } from '#m/map/MapData';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { isWeChatGame } from '#m/sdk/host';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { gtSkId } from '#m/uts/pictures';
import { checkAttrsChange } from '#m/uts/records';
import { setSprite } from '#m/uts/sprites';
// biome-ignore lint/style/noRestrictedImports: what the page has stored of its channel.
import { storage } from '#m/uts/storage';
import { Tool } from '#m/uts/Tool';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { PortraitSkin, SetM } from '#s/m/set/SetM';
import { openBig } from '#s/uts/openBig';
import { showHead, showHeadFrame } from '#s/uts/portraits';
import { showMainView } from './doors';
import { LobQi } from './LobQi';
import { TopEventBars } from './TopEventBars';

const INGOTS = 2;
const SILVER = 3;
const SHOWN_ATTRS = ['Coin1', 'Coin3', 'Coin4', 'Level', 'Nick', 'Shenyu_Military'];
/** WeChat draws its own buttons into the top right corner. */
const BELOW_WECHAT_BUTTONS = -64;

/** The top bar: head, level, name and the three currencies. */
export class Top1 extends TopEventBars {
  declare static readonly I: Top1 | null;

  static Show(): void {
    showMainView('p/m/main/Top1', GmMgr.I.headUI);
  }

  /** The currency row beside the head, and the one that has the bar to itself. */
  MainMode!: Node;
  normalMode!: Node;
  wechatMode!: Node;
  headArea!: Node;
  uHead!: Sprite;
  uHeadk!: Sprite;
  HeadKRed!: Node;
  txtLevel!: Label;
  txtName!: Label;
  textReborn!: Label;
  sp_Silver!: Sprite;
  sp_Silver2!: Sprite;
  txtSilver1!: Label;
  txtXianYu1!: Label;
  txtYuanBao1!: Label;
  txtSilver2!: Label;
  txtXianYu2!: Label;
  txtYuanBao2!: Label;
  nodeAddSilver1!: Node;
  nodeAddXianYu1!: Node;
  nodeAddYuanBao1!: Node;
  nodeAddSilver2!: Node;
  nodeAddXianYu2!: Node;
  nodeAddYuanBao2!: Node;
  tipsBubble!: Node;

  /** The item in the first currency slot. */
  GoldType = SILVER;

  /** The currency row that is on screen, if any. */
  get currencyRow(): Node | null {
    return [this.normalMode, this.MainMode].find((row) => row.active) ?? null;
  }

  override start(): void {
    DragonBall.I.AddOne(DragonBallId.TopUI, true);
    this.listen();
    this.bindEventBars();
    RedDot.Add(RId.On_Head_TX, this.HeadKRed, { x: 51, y: 50 });
    // The skins travel after the role's attributes: while they are on their way, a missing frame is no error.
    this.drawHead();
    this.clkFun();
    this.uInfo();
    this.wechatShow();
    this.nodeAddXianYu1.active = Game.I.platform !== PlatformEnum.weGameIos;
    if (storage.get('sdk_channel_name') === 'vesk') this.nodeAddSilver1.active = this.nodeAddSilver2.active = false;
  }

  headS(): void {
    if (!this.drawHead()) MsgToast.Show('服务端数据错误，没有默认数据或者没有使用的数据');
  }

  /** False when the role does not own the frame it wears. */
  private drawHead(): boolean {
    const head = SetM.I.gtUsed(PortraitSkin.Head);
    const frame = SetM.I.gtUsed(PortraitSkin.HeadFrame);
    if (!head || !frame) return true;
    showHead(this.uHead, gtSkId(head.AnimId));
    const owned = RoleM.I.UserSkinMap[frame.Id];
    if (!owned) return false;
    const moves = frame.Level !== 0 && owned.L >= frame.Level;
    showHeadFrame(this.uHeadk, gtSkId(moves ? frame.Dynamic : frame.AnimId), moves);
    return true;
  }

  uInfo(changed?: Partial<RoleAttrs>): void {
    if (!checkAttrsChange(changed, SHOWN_ATTRS)) return;
    const role = RoleM.I;
    const { Coin1, Coin3, Coin4, Shenyu_Military } = role.d;
    const isSilver = this.GoldType === SILVER;
    const icon = isSilver ? 'i/m/main/com/img_jinbi' : `i/m/bag/itIcon/${this.GoldType}_h`;
    for (const sprite of [this.sp_Silver, this.sp_Silver2]) setSprite(sprite, icon);
    showAmount(
      isSilver ? Coin1 : BagM.I.getNumByIId(this.GoldType),
      this.txtSilver1,
      this.txtSilver2,
      this.money_value3,
    );
    showAmount(Coin3, this.txtXianYu1, this.txtXianYu2, this.money_value1);
    showAmount(Coin4, this.txtYuanBao1, this.txtYuanBao2, this.money_value2);
    this.zg_value.string = String(Shenyu_Military);
    // Not the packed level: after a rebirth that is a number of seven digits.
    this.txtLevel.string = String(role.getLevel());
    const isReborn = role.getReborn() > 0;
    this.textReborn.node.active = isReborn;
    this.txtName.node.active = !isReborn;
    if (isReborn) this.textReborn.string = `${role.getReborn()}转${role.getBreak()}重`;
    else this.txtName.string = role.getNick();
  }

  /** After a reconnect: ends the fight that was cut off, and lets the role walk on. */
  urgeRoleMove(): void {
    Tool.I.log('--重连成功----------- ');
    if (BtlCfg.I.isFight) {
      const scene = SceneBattle.instance;
      if (scene?.isValid) {
        scene.nextFightData = null;
        scene.resumeFight();
      }
      E.I.onE(EId.On_STOP_FIGHT);
      E.I.onE(EId.On_FIGHT_END);
      Tool.I.log('--重连成功-------关闭战斗---- ');
    }
    if (!MapData.I.isFieldMap) return;
    E.I.onE(EId.On_MOVE_END);
    Tool.I.log('--重连成功-------派发---MOVE_END事件- ');
  }

  protected showCurrencyRow(shown: boolean): void {
    this.MainMode.active = shown && this.headArea.active;
    this.normalMode.active = shown && !this.headArea.active;
  }

  private listen(): void {
    this.addE(EId.On_RoleAttr_Change, this.uInfo);
    this.addE(EId.On_RoleAttr_Change1, this.vipLvUp);
    this.addE(EId.On_RoleAttr_Change1, this.guardStateMsg);
    this.addE(EId.On_Role_LevelUp, this.onRoleLevelUp);
    this.addE(EId.On_QuanminBossTips, this.setQuanminBossTips);
    this.addEach([EId.On_Bag_Item_Add_Id, EId.On_Bag_Item_Change], this.onBagItemChange);
    this.addE(EId.On_ShopItemSelect, this.setGoldType);
    this.addEach([EId.On_Change_NameAndeSex, EId.On_Skin_SkinUp, EId.On_S2CWearSkin, EId.On_Login_Success], this.headS);
    this.addE(EId.On_windowNumChange, this.onWindowsChange);
    this.addE(EId.On_HeadHS, this.showHead);
    this.addE(EId.On_ReLogin_Success, this.urgeRoleMove);
  }

  private clkFun(): void {
    const plus = (buttons: Node[], open: () => void) => {
      for (const button of buttons)
        UIMgr.I.clk(button, () => (Game.I.nocharge ? MsgToast.Show('暂未开启') : open()), this);
    };
    plus([this.nodeAddSilver1, this.nodeAddSilver2], () => showSources(this.GoldType));
    plus([this.nodeAddYuanBao1, this.nodeAddYuanBao2], () => showSources(INGOTS));
    plus([this.nodeAddXianYu1, this.nodeAddXianYu2], () => {
      if (Game.I.platform !== PlatformEnum.weGameIos) openBig(UI_PH.AllGft, 0);
    });
    UIMgr.I.clk(this.uHead.node.parent, () => openBig('p/m/set/Set', 0), this);
    UIMgr.I.clk(this.tipsBubble.need('close'), () => this.setQuanminBossTips(''), this);
  }

  private wechatShow(): void {
    this.wechatMode.active = isWeChatGame();
    if (!this.wechatMode.active) return;
    for (const row of [this.MainMode, this.normalMode, this.shenyuModel, this.YJYMModel]) row.y += BELOW_WECHAT_BUTTONS;
  }

  private showHead(covered: boolean): void {
    this.headArea.active = !covered;
    this.showNode();
  }

  /** The shop's currency goes with the last window. */
  private onWindowsChange(anyOpen: boolean): void {
    if (!anyOpen && this.GoldType !== SILVER) this.setGoldType(SILVER);
  }

  private setGoldType(itemId: number): void {
    this.GoldType = itemId;
    this.uInfo();
  }

  private onBagItemChange(): void {
    if (this.GoldType !== SILVER) this.uInfo();
    this.onUpdateStrength();
  }

  private setQuanminBossTips(text: string): void {
    this.tipsBubble.active = text !== '';
    this.tipsBubble.need('Label', Label).string = text;
  }

  private onRoleLevelUp(): void {
    const medal = this.txtLevel.node.parent;
    medal?.stopAllActions();
    medal?.runAction(act.sequence(act.scaleTo(0.15, 1.6, 'quadOut'), act.scaleTo(0.35, 1, 'backOut')));
    if (medal) AiaCfg.I.showEffect('e/main/top/ui_8045', medal);
  }

  private vipLvUp(before: RoleAttrs): void {
    if (RoleM.I.d.VipLevel > before.VipLevel) Views.VipUp.Show(LobQi.I?.btnVip);
  }

  private guardStateMsg(before: RoleAttrs): void {
    if (before.Guard && !RoleM.I.d.Guard) MsgToast.Show('守护精灵已到期');
  }
}

function showAmount(amount: number, ...labels: Label[]): void {
  for (const label of labels) label.string = ConvertNum(amount);
}
