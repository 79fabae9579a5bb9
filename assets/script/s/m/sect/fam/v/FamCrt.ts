import { type EditBox, type Label, type Node, type ScrollView, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensureOne } from '#s/m/bag/costs';
import { checkText } from '#s/m/set/nameCheck';
import { loopOn } from '#s/uts/loopingSheet';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { GREEN, RED } from '../../texts';
import { FamCrtKind as Kind } from '../ids';

const TITLES = ['创建家族', '家族改名', '修改族徽', '修改宗徽'];
const COSTS = ['FamilyCreateCoin', 'FamilyNameCost', 'FamilySymbolCost'] as const;
const LAST_VIP = 10;
const BADGES_IN_SIGHT = 3;

const nameLimit = () => Number(SectM.I.family.createFamCfg.FamilyCreateNameL) || 6;
const vipNeeded = () => Number(SectM.I.family.createFamCfg.FamilyCreateVIP) || 0;

/** Founds or renames a family, or changes the badge of the family or of the sect. */
export class FamCrt extends WinSm<WinFS1> {
  declare static readonly I: FamCrt | null;

  static show(kind: Kind): void {
    const size = { width: 650, height: kind === Kind.create ? 574 : 474 };
    if (!FamCrt.I) UIMgr.I.showWinFSmall1<FamCrt>({ prefabName: 'p/m/sect/FamCrt', title: TITLES[kind], size }, kind);
  }

  e_FName!: EditBox;
  a1!: Node;
  scr_N!: ScrollView;
  contList!: Node;
  cur_TT!: Label;
  creat_LL!: Label;
  a2!: Node;
  a3!: Node;
  cur_Name!: Label;
  b1!: Node;
  time_S!: TimeDw;
  b2!: Node;
  item_icon!: Sprite;
  item_num!: Label;
  btn_sure!: Sprite;
  btn_lab!: Label;
  type_D = Kind.create;
  selZHIdx = -1;
  _Coin_item = { id: 0, num: 0 };

  override onShow([kind]: [Kind]): void {
    this.addE(EId.On_Sect_CreatFam, this.onCreated);
    this.addE(EId.On_SectSetSymbolId, this.colse);
    this.addE(EId.On_Sect_FamInfo, this.showRenameWait);
    this.e_FName.node.on('text-changed', this.onTyped, this);
    this.setDt(kind);
  }

  setDt(kind: Kind): void {
    const model = SectM.I;
    const isSect = kind === Kind.sectBadge;
    const creates = kind === Kind.create;
    const vip = vipNeeded();
    this.type_D = kind;
    this.a1.active = kind !== Kind.rename;
    this.a2.active = kind <= Kind.rename;
    this.a3.active = kind === Kind.rename;
    this.cur_TT.string = isSect ? '选择宗徽' : '选择族徽';
    this.btn_lab.string = creates ? '创建家族' : '确认修改';
    SetGrey(this.btn_sure.node, creates && vip > RoleM.I.d.VipLevel);
    this.creat_LL.node.active = creates;
    this.creat_LL.string = `达到${vip > LAST_VIP ? `SVIP${vip - LAST_VIP}` : `VIP${vip}`}可创建`;
    this.creat_LL.node.color = vip > RoleM.I.d.VipLevel ? RED : GREEN;
    const { id, num } = String2Item(
      kind === Kind.sectBadge ? Config.I.Cfg_Config_Sect_Data.SectReSymbol : model.family.createFamCfg[COSTS[kind]],
    );
    this._Coin_item = { id, num: isSect && !model.SectInfo?.ReSymbolId ? 0 : num };
    setItemIcon(this.item_icon, id, true);
    PriceTag.Show(this.item_num, id, this._Coin_item.num);
    this.showRenameWait();
    if (!this.a1.active) return;
    this.drawBadges(isSect ? model.getSectZH() : model.family.getFamZH());
    this.select(creates ? 0 : ((isSect ? model.SectInfo : model.family.getFamInfo())?.SymbolId ?? 0));
  }

  onTyped(): void {
    if (this.e_FName.string.length <= nameLimit()) return;
    this.e_FName.string = this.e_FName.string.slice(0, nameLimit());
    this.e_FName.blur();
    MsgToast.ShowWithColor(`家族名称不能大于${nameLimit()}个字符`);
  }

  submit(): void {
    const name = this.e_FName.string.trim();
    const net = SectN.I;
    const { id, num } = this._Coin_item;
    const checked = (send: () => void) => checkText(name, '家族名称含有违法违规内容，请重新输入', send);
    if (this.a2.active && !name) MsgToast.ShowWithColor('家族名称不能为空');
    else if (id && !ensureOne({ id, num })) return;
    else if (this.type_D === Kind.sectBadge) net.CSSectSetSymbol(this.selZHIdx);
    else if (this.type_D === Kind.badge) net.CSFamCheSymbol(this.selZHIdx);
    else if (this.type_D === Kind.rename) checked(() => net.CSFamCheName(name));
    else if (vipNeeded() > RoleM.I.d.VipLevel) MsgToast.Show('您当前VIP等级不满足创建条件!');
    else checked(() => net.CFamCreate(name, this.selZHIdx));
  }

  private showRenameWait(): void {
    const { Name = '', NextChangeNameTime = 0 } = SectM.I.family.getFamInfo() ?? {};
    this.cur_Name.string = Name;
    this.b1.active = NextChangeNameTime > Now();
    this.b2.active = !this.b1.active;
    if (this.b1.active) this.time_S.stTime(Now(), NextChangeNameTime, () => this.showRenameWait());
  }

  private drawBadges(badges: readonly { PicPath: string; AniId: number }[]): void {
    showEach(this.contList, badges, (cell, { PicPath, AniId }, at) => {
      cell.name = `badge${at}`;
      setSprite(cell.need('Spr', Sprite), `i/m/sect/${PicPath}`);
      setTap(cell, () => this.select(at));
      this.lights[at] = `e/sect/ui_${AniId}`;
    });
  }

  private readonly lights: string[] = [];

  private select(chosen: number): void {
    if (chosen === this.selZHIdx) return;
    this.selZHIdx = chosen;
    for (const [at, cell] of this.contList.children.entries()) {
      cell.opacity = at === chosen ? 255 : 150;
      cell.need('Ani').active = cell.need('chosen').active = at === chosen;
      if (at === chosen) loopOn(cell.need('Ani'), this.lights[at]);
    }
    // The strip has its length once it has been laid out.
    this.scheduleOnce(() => (chosen < BADGES_IN_SIGHT ? this.scr_N.scrollToLeft(0.2) : this.scr_N.scrollToRight(0.2)));
  }

  private onCreated(): void {
    this.colse();
    E.I.onE(EId.On_Sect_FamPan, 1);
  }
}
