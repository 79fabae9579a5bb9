import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { getB, getL, getR } from '#m/uts/packedNumbers';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { nameOf, showContestant } from '#s/m/match/com/v/contestants';
import { RedDot } from '#s/m/redDot/RedDot';
import { loopOn } from '#s/uts/loopingSheet';
import { TaskGuide, TaskId } from '../../shenYu/SYConfig';
import { SYTaskM } from '../../shenYu/syGuide/SYTaskM';
import { SYDT_SHOW_TYPE } from '../ids';
import { type HallRecord, SYDTM } from '../SYDTM';
import { SKRank } from './SKRank';

const VACANT = '虚位以待';

export const sectOf = ({ WorldName, LoginMergeAreaId, MergeWorldName, SectName }: RoleAttrs) =>
  WorldStrFormat(WorldName, LoginMergeAreaId, MergeWorldName) + SectName;

function rebirthOf(level: number): string {
  const rebirth = getR(level);
  const layer = getB(level);
  return rebirth > 0 || layer > 0 ? `${rebirth}转${layer}重` : '0转';
}

/** A champion with his titles: the latest one with what can be done for him, or one of the hall with his details. */
export class SYDT extends CmpBse {
  /** The season's title: a picture of its own or, without one, its number on a plate. */
  SpriteName!: Sprite;
  SpriteTitle!: Node;
  LabelNum!: Label;
  NodeAni!: Node;
  SpriteNo!: Node;
  LabelName!: Label;
  LabelSect!: Label;
  Node1!: Node;
  Node2!: Node;
  /** Level, rebirth, domain id, fight value, might and relics. */
  details: Label[] = [];
  BtnRank!: Node;
  Btn1!: Node;
  BtnGift!: Node;
  SpriteMb!: Node;
  BtnGo!: Node;
  goEffect!: Node;

  private _openType = SYDT_SHOW_TYPE.DT;
  private _viewInfo: HallRecord | undefined;
  private hasFigure = false;

  override onLoad(): void {
    this.addEach([EId.On_SYDT_REFUI_INFO, EId.On_SYDT_PRAY_SUC], this.refresh);
    loopOn(this.goEffect, 'e/newAct/honrFm/ui_8239');
    SYTaskM.I.guideBindBtn(TaskGuide.DianTang_qw, this.BtnGo, this.BtnGo.parent?.parent ?? undefined);
  }

  override onDestroy(): void {
    SYTaskM.I.closeViewCheckMainTaskGuide([TaskId.Task15]);
  }

  setShowType(mode: SYDT_SHOW_TYPE): void {
    this._openType = mode;
  }

  setViewInfo(record: HallRecord): void {
    this._viewInfo = record;
  }

  refresh(): void {
    const isHall = this._openType === SYDT_SHOW_TYPE.DT;
    const record = (!isHall && this._viewInfo) || SYDTM.I.getSYDTInfo();
    this.Node1.active = isHall;
    this.Node2.active = !isHall;
    if (!record) return;
    this._viewInfo = record;
    const { Season, Top } = record;
    const champion = Top?.Show ? RoleM.I.GetUser(Top.Show).d : undefined;
    this.showTitle(Season || 1);
    this.LabelName.string = champion ? nameOf(champion) : VACANT;
    this.LabelSect.string = champion ? sectOf(champion) : VACANT;
    this.SpriteNo.active = !champion;
    if (champion && !this.hasFigure) showContestant(this.NodeAni, champion, false);
    this.hasFigure ||= Boolean(champion);
    this.BtnRank.active = Season > 0;
    this.showDeeds(record, isHall);
    if (!champion || !Top) return;
    const { Level, ShengWu_FV } = champion;
    const values = [getL(Level), rebirthOf(Level), Top.ShenYuId, Top.RankValue, Top.ShenWei, ShengWu_FV];
    for (const [at, label] of this.details.entries()) label.string = String(values[at]);
  }

  private showTitle(season: number): void {
    const picture = SYDTM.I.getUITitlePath(season);
    this.SpriteName.node.active = Boolean(picture);
    this.SpriteTitle.active = !picture;
    if (picture) setSprite(this.SpriteName, picture);
    this.LabelNum.string = `第${season}赛季`;
  }

  private showDeeds(record: HallRecord, isHall: boolean): void {
    const model = SYDTM.I;
    const canPray = model.isCanPray(record);
    const canBless = model.isCanBless();
    this.Btn1.active = isHall && canPray;
    this.SpriteMb.active = isHall && record.Season > 0 && !canPray;
    this.BtnGift.active = isHall && model.isShowBlessBtn(record);
    RedDot.add1(this.Btn1, null, canPray);
    RedDot.add1(this.BtnGift, null, canBless);
    SetGrey(this.BtnGift, !canBless);
  }

  showRank(): void {
    if (this._viewInfo) SKRank.Show(this._viewInfo.Season);
  }

  pray(): void {
    const record = this._viewInfo;
    if (record && SYDTM.I.isCanPray(record)) SYDTM.I.sendPrayNet(record.Season);
  }

  bless(): void {
    if (!this._viewInfo) return;
    if (SYDTM.I.isCanBless()) SYDTM.I.sendBlessNet();
    else MsgToast.ShowWithColor('今日奖励已领取');
  }

  sayPrayed(): void {
    MsgToast.ShowWithColor('今日已膜拜');
  }

  go(): void {
    if (!this._viewInfo) return;
    const bindConfirm = ({ WFS }: MsgBox) => SYTaskM.I.guideBindBtn(TaskGuide.DianTang_qw_qd, WFS.confirmBtnNode);
    MsgBox.Show(
      '<color=#8D5D2C>是否确认前往神域殿堂？</color>',
      {
        btnType: MsgBoxBtnType.Close_Cancel_Confirm,
        btnConfirm: { text: '确定', func: () => SYDTM.I.sendEnterSYDT() },
      },
      '',
      bindConfirm,
    );
  }
}
