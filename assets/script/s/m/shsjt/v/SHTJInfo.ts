import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { str2Array } from '#m/uts/itemTexts';
import { StringFormat } from '#m/uts/placeholders';
import { SetGrey } from '#m/uts/sprites';
import { inBrown, inGreen } from '#m/uts/tints';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { PetM } from '#s/m/pet/PetM';
import type { S2CAttrInfo } from '#types/proto';
import { BonusKind, SHSJT_TYPE } from '../ids';
import { type Entry, SHSJTM } from '../SHSJTM';
import { SHSJTN } from '../SHSJTN';
import { type EntryPower, powerIn, showPower } from './entryPower';
import { SHAddAttr } from './SHAddAttr';
import { showBatUnitHead } from './units';

const percent = (hundredths = 0) => inGreen(`+${hundredths / 100}%`);

/** An entry's popup: activates it or raises its level, and shows what that brings. */
export class SHTJInfo extends CmpBse {
  static Show(entry: Entry, power?: EntryPower): void {
    UIMgr.I.showPrefab('p/m/shsjt/SHTJInfo', GmMgr.I.topUI, (node) => node.need('', SHTJInfo).setData(entry, power));
  }

  titleLab!: Label;
  fvBox!: ZhanLiNode;
  currLvLab!: Label;
  currHeadBox!: Node;
  currNameLab!: Label;
  arrowNd!: Node;
  nextNd!: Node;
  nextLvLab!: Label;
  nextHeadBox!: Node;
  nextNameLab!: Label;
  protoBox!: AttrBlock;
  bonusNd!: Node;
  addAttrRT!: RichText;
  addAttrArrow!: Node;
  nextAddAttrRT!: RichText;
  actTxtRT!: RichText;
  upTxtRT!: RichText;
  upTipRT!: RichText;
  actBtn!: Node;
  upBtn!: Node;
  getPointBtn!: Node;
  hadMaxLv!: Node;

  private cfg!: Entry;

  private get optCfg() {
    return Config.I.Cfg_ImgUpgradePoint[this.cfg.Type];
  }

  override onLoad(): void {
    this.addE(EId.On_S2CAttrInfo, this.uptFv);
    this.addE(EId.On_S2CSHSJTDataOneGet, ({ Id }) => Id === this.cfg.Id && this.draw());
  }

  setData(entry: Entry, power?: EntryPower): void {
    this.cfg = entry;
    showPower(this.fvBox, power);
    if (!power) SHSJTN.I.getFv(entry.ViewSubId, entry.Id);
    this.draw();
  }

  activate(): void {
    SHSJTN.I.TJAct(this.cfg.Id);
  }

  raise(): void {
    const record = SHSJTM.I.getTJDataById(this.cfg.Id);
    const need = record && SHSJTM.I.stepOf(record.Id, record.Lev + 1)?.NeedCount;
    if (need && record.CurPoint >= need) SHSJTN.I.TJUp(record.Id);
    else MsgToast.Show('未满足升级条件');
  }

  getPoints(): void {
    const { Type, PartnerId } = this.cfg;
    const functionId = this.optCfg?.UpClientFuncId;
    if (!functionId) return;
    if (Type === SHSJT_TYPE.Pet) {
      PetM.I.upPetAwkList();
      if (!PetM.I.AwkList.some(({ IId }) => IId === PartnerId)) {
        MsgToast.Show('彩色1转1级二变神兽才能觉醒');
        return;
      }
    }
    // It would lie on top of the window that opens.
    if (SHSJTM.I.linkTo(Type, functionId, PartnerId)) this.colse();
  }

  explainBonus(): void {
    SHAddAttr.Show(this.optCfg?.PerParamDesc ?? '');
  }

  private uptFv(report: S2CAttrInfo): void {
    const power = powerIn(report, this.cfg);
    if (power) showPower(this.fvBox, power);
  }

  private draw(): void {
    const { Id, Name, ImgTextId } = this.cfg;
    const record = SHSJTM.I.getTJDataById(Id);
    const { Lev = 0, CurPoint = 0, Active = 0 } = record ?? {};
    const isActive = Active > 0;
    const isTop = record !== undefined && Lev >= SHSJTM.I.getMaxLv(Id);
    const now = SHSJTM.I.stepOf(Id, Lev);
    const next = SHSJTM.I.stepOf(Id, Lev + 1);
    const need = (next ?? now)?.NeedCount ?? 0;

    this.titleLab.string = isActive ? '图鉴升级' : '图鉴激活';
    showBatUnitHead(this.cfg, this.currHeadBox, ({ headIcon }) => SetGrey(headIcon.node, !isActive));
    showBatUnitHead(this.cfg, this.nextHeadBox);
    this.currLvLab.string = `Lv.${Lev}`;
    this.nextLvLab.string = `Lv.${Lev + 1}`;
    this.currNameLab.string = this.nextNameLab.string = Name;
    this.currLvLab.node.color = isActive ? this.color_g : '#808080';
    this.currNameLab.node.color = isActive ? '#8d4a2c' : '#808080';
    this.arrowNd.active = this.nextNd.active = !isTop;
    this.protoBox.show(now && AttrModel.GetAttribute(now.AttrId), next && AttrModel.GetAttribute(next.AttrId));
    this.showAddAttr(now?.PerAttr, next?.PerAttr);

    this.actTxtRT.node.active = !record;
    this.actTxtRT.string = inBrown(StringFormat(this.optCfg?.Text1 ?? '', Name));
    this.upTxtRT.node.active = this.upTipRT.node.active = isActive && !isTop;
    this.upTxtRT.string = `${inBrown(`${Name}图鉴升级点数`)}<color=${CurPoint >= need ? this.color_g : this.color_r}>(${CurPoint}/${need})</c>`;
    this.upTipRT.string = inBrown(StringFormat(Config.I.Cfg_ImgText[ImgTextId]?.Text2 ?? '', Name));
    this.actBtn.active = record !== undefined && !isActive;
    this.upBtn.active = isActive && !isTop && CurPoint >= need;
    this.getPointBtn.active = isActive && !isTop && CurPoint < need;
    this.hadMaxLv.active = isTop;
  }

  private showAddAttr(...texts: [now?: string, next?: string]): void {
    const [now, next] = texts.map((text) => (text ? str2Array(text).at(0) : undefined));
    const name = StringFormat(this.optCfg?.PerParamName ?? '', this.nameFor((now ?? next)?.a));
    this.bonusNd.active = Boolean(now ?? next);
    this.addAttrRT.string = inBrown(name) + percent(now?.b);
    this.addAttrArrow.active = this.nextAddAttrRT.node.active = Boolean(next);
    this.nextAddAttrRT.string = percent(next?.b);
  }

  private nameFor(kind?: BonusKind): string {
    const { PartnerId, Name } = this.cfg;
    const owner =
      kind === BonusKind.skinOwner
        ? Config.I.Cfg_Skin_Data[PartnerId]?.BelongToId
        : kind === BonusKind.partner && PartnerId;
    return (owner && Config.I.Cfg_Partner_Data[owner]?.Name) || Name;
  }
}
