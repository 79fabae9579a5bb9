import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { realmColor } from '#m/uts/colors';
import { realmm } from '#m/uts/gameTexts';
import { setSprite } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RoleN } from '#s/m/role/RoleN';
import { showFigure } from '#s/m/role/showFigure';
import type { S2COwnerInfo } from '#types/proto';
import { MarryFn, WedSheet } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { intimacyStep } from '../../steps';
import type { FeedPanel } from '../com/FeedPanel';
import { fullName, isGuided, openCoupleChat } from '../com/helpers';
import { RAddPy } from '../com/RAddPy';
import { MarInt } from './MarInt';
import { MarOvr } from './MarOvr';
import { MarTsk } from './MarTsk';

const MALE = 1;
const OWN = 0;
const PARTNER = 1;

/** The couple side by side, their intimacy, and the ways to wall, chat, tasks and parting. */
export class Marry extends CmpBse {
  /** The player's, then the partner's. */
  actors: Node[] = [];
  names: Label[] = [];
  realms: Label[] = [];
  /** Shown while bound, and while single. */
  bound: Node[] = [];
  single: Node[] = [];
  silhouette!: Sprite;
  anniversary!: Label;
  days!: Label;
  online!: Label;
  btnSeek!: Node;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  feed!: FeedPanel;

  override start(): void {
    this.addE(EId.On_BShowOwnerInfo, this.upSheAva);
    this.addEach([EId.On_Marry_Porpose, EId.On_Marry_PorNotify, EId.On_Marry_Divorce], this.upMar);
    this.addEach([EId.On_Marry_Intimacy, EId.On_Bag_Item_Change], this.upUi);
    this.addEach([EId.On_S2CPartnerOnline, EId.On_Marry_State], this.showState);
    this.feed.onUp = () => this.raiseIntimacy();
    this.upAva(OWN, RoleM.I.d);
    this.upMar();
    if (isGuided() && !MarryM.I.getPartner()) E.I.onE(EId.On_XSYD, [{ Node: this.btnSeek, tips: '寻觅仙缘' }]);
  }

  showWall(): void {
    Views.FndPtn.Show();
  }

  chat(): void {
    Views.MarPan.I?.hide();
    openCoupleChat();
  }

  showTasks(): void {
    if (OpenLmtM.CalcLimit(MarryFn.tasks)) MarTsk.Show();
  }

  showRewards(): void {
    MarInt.Show(intimacyStep().level);
  }

  dissolve(): void {
    MarOvr.Show();
  }

  private raiseIntimacy(): void {
    const { feed } = this;
    if (!feed.cost.ensure(1)) return;
    feed.isAutoUp = true;
    MarryN.I.CSWeddingIntimacyLVUp(feed.cost.hasNum, 0, {
      refused: () => {
        feed.isAutoUp = false;
      },
    });
  }

  private upMar(): void {
    const partner = MarryM.I.getPartner();
    for (const node of this.bound) node.active = partner > 0;
    for (const node of this.single) node.active = !partner;
    this.showState();
    if (partner) {
      RoleN.I.C2SOtherInfo(partner);
      MarryN.I.CSWedImtimacyData();
      this.upUi();
      return;
    }
    this.actors[PARTNER].clearChildren();
    this.realms[PARTNER].string = '';
    setSprite(this.silhouette, RoleM.I.d.Sex === MALE ? 'i/m/marry/img_jianying_nv' : 'i/m/marry/img_jianying_nan');
  }

  private showState(): void {
    const model = MarryM.I;
    const day = model.getMarDay();
    this.anniversary.string = day ? `结缘纪念日：${dateFormat(day, 'Y-m-d')}` : '';
    this.days.string = day ? `结缘天数:${model.getMarDayNum()}天` : '';
    this.online.string = model.state.PartnerOnline ? '在线' : '离线';
    this.online.node.color = model.state.PartnerOnline ? '#46ff69' : '#c8c8c8';
  }

  private upSheAva(record: S2COwnerInfo): void {
    if (record.UserId === MarryM.I.getPartner()) this.upAva(PARTNER, RoleM.I.GetUser(record).d);
  }

  private upAva(seat: number, d: RoleAttrs): void {
    showFigure(this.actors[seat], AiaMgr.I.figureOf(d));
    this.names[seat].string = fullName(d.WorldName, d.Nick);
    const row = d.RealmLevel ? Config.I.Cfg_RealmLevel_Data[d.RealmLevel] : undefined;
    this.realms[seat].string = row ? `[${realmm(d.RealmLevel)}]` : '';
    if (row) this.realms[seat].node.color = realmColor(Config.I.Cfg_RealmOrder_Data[row.RealmLevel]?.RealmQuality ?? 1);
  }

  private upUi(): void {
    const model = MarryM.I;
    if (!model.getMIntimacy() || !model.getPartner()) return;
    const step = intimacyStep();
    const now = model.getIntimacyFv(step.level);
    this.feed.show(step);
    this.attrs.show(now, step.cost && model.getIntimacyFv(step.level + 1));
    this.power.show(now.fightValue, () => RAddPy.Show(WedSheet.intimacy, [now]));
  }
}
