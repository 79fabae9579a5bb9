import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { UI_PH } from '#m/ui/UICfg';
import { getDarkNamecolor, getQualityColorString } from '#m/uts/colors';
import { getTimeStr } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { inGreen } from '#m/uts/tints';
import { openBig } from '#s/uts/openBig';
import type { J2CSZBuilding } from '#types/proto';
import { gExtractUse, gGidConfig, gGodId, gSettleTime } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { GuideId } from '../../SYConfig';
import { SYSWM } from '../../SYSWM';
import { SyMapM } from '../../SyMapM';
import { SYGuideM } from '../../syGuide/SYGuideM';
import { AltrPt } from './AltrPt';
import { LINES, type Prayer } from './prayerLines';

/** From this quality on it has a line of its own. */
const RARE = 6;

/** The choice of the partner that stands guard during a prayer. */
export class AltrLv extends CmpBse<{ block: number; type: number }> {
  words!: RichText;
  yields!: RichText;
  quality!: RichText;
  bonus!: RichText;
  list!: List;
  SpriteNo!: Node;
  cost!: Label;
  BtnStart!: Node;

  private index = 0;
  private gid = 0;
  private garrison = 0;
  private show_list: Prayer[] = [];
  /** By id, because the list is filled anew as others come to stand guard. */
  private chosen = '';

  override start(): void {
    const { block = 0, type = 0 } = this.createData ?? {};
    [this.index, this.gid] = [block, type];
    this.garrison = gGidConfig(type)?.Garrison ?? 0;
    const isLesson = ShenYM.I.isNeedGuide;
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin, EId.On_SYMap_MoveToGridPos], this.colse);
    this.addE(EId.On_SYMap_MineSuccess, (done) => done === block && this.colse());
    this.addE(EId.On_SYMap_LoseBlock, (lost) => lost === block && this.colse());
    this.addE(EId.On_SYMap_UpdatePetList, this.showList);
    const cost = gExtractUse(type);
    this.cost.string = cost > 0 && !isLesson ? `(行动值-${cost})` : '';
    this.describe();
    if (isLesson) {
      this.showList();
      return;
    }
    this.addE(EId.On_SYMap_UpdateAltrData, this.follow);
    ShenYN.I.c_C2JSZBuilding(block);
    const ask = () => ShenYN.I.c_C2JSZPet();
    // The chosen partner may stand guard elsewhere by now.
    this.addE(EId.On_SYMap_MineFail, ask);
    ask();
  }

  /** The server names the line that raises the yield. */
  private follow({ Block, Garrison }: J2CSZBuilding): void {
    if (Block?.Block !== this.index) return;
    this.garrison = Garrison;
    this.describe();
    this.showList();
  }

  private get line() {
    return LINES.find(({ type }) => type === this.garrison) ?? LINES[0];
  }

  private describe(): void {
    const row = gGidConfig(this.gid);
    if (!row) return;
    const names = String2Items(row.ShowPrize).flatMap(({ id }) => Config.I.GetCfgItem(id) ?? []);
    const goods = names.map(({ Name, Quality }) => ` <color=${getDarkNamecolor(Quality)}>${Name}</c>`).join('');
    const period = getTimeStr(row.SettleTime);
    this.words.string = `概率产出：${goods}`;
    const amounts = inGreen(`${row.PerQty}/${period}(个人) ${row.HordeQty}/${period}(阵营)`);
    this.yields.string = `圣物精华产量：${amounts}`;
    const text = `${getQualityColorString(row.Quality)}及以上品质`;
    const isRare = row.Quality >= RARE;
    this.quality.node.active = isRare;
    this.quality.string = `<color=${getDarkNamecolor(row.Quality)}>${text}</c>`;
    const least = isRare ? '' : getRainBowStrQ(text, row.Quality);
    this.bonus.string = `${least}${this.line.name}参与祈祷，圣物精华产量增加<color=#f16e31>${row.OutAddNum}%</c>`;
  }

  // The partners

  private showList(): void {
    const { type, candidates } = this.line;
    const isLesson = ShenYM.I.isNeedGuide;
    const guards = isLesson ? [] : ShenYM.I.getGuards();
    const isFree = ({ id }: Prayer) => !guards.some((each) => each.PartnerId === id && each.PartnerType === type);
    this.show_list = OpenLmtM.isOpen(type) ? candidates(gGidConfig(this.gid)?.Quality ?? 0).filter(isFree) : [];
    if (!this.show_list.some(({ id }) => id === this.chosen)) this.chosen = '';
    this.SpriteNo.active = this.show_list.length === 0;
    this.list.numItems = this.show_list.length;
    if (isLesson) this.teach(this.list.getItemByListId(0));
  }

  private teach(first: Node | null): void {
    const guide = SYGuideM.I;
    if (!first) guide.showGuide(GuideId.OperPrayer1, this.BtnStart);
    else if (guide.getSYStepId() < GuideId.Altr2) guide.showGuide(GuideId.Altr2, first);
  }

  renderPartner(row: Node, index: number): void {
    const prayer = this.show_list[index];
    row.need('', AltrPt).show(prayer, prayer.id === this.chosen, () => this.choose(prayer));
  }

  private choose({ id }: Prayer): void {
    this.chosen = id;
    this.list.numItems = this.show_list.length;
    const guide = SYGuideM.I;
    if (ShenYM.I.isNeedGuide && guide.getSYStepId() < GuideId.OperPrayer1) {
      guide.showGuide(GuideId.OperPrayer1, this.BtnStart);
    }
  }

  // The prayer

  pray(): void {
    const domain = ShenYM.I;
    const missing = SYSWM.I.missing(gGodId(this.gid));
    if (domain.isNeedGuide) this.prayInLesson();
    else if (missing) this.offerPosition(missing);
    else if (this.chosen || domain.isPrayerCloseSilent) this.send();
    else this.confirmAlone();
  }

  private send(): void {
    if (this.chosen) ShenYN.I.c_C2SSZMine(this.index, this.chosen, this.line.type);
    else ShenYN.I.c_C2SSZMine(this.index);
  }

  /** Nothing on the first visit's map is the server's: a settlement has passed at once. */
  private prayInLesson(): void {
    const { UserId, Show_Head, Show_HeadFrame } = RoleM.I.d;
    const map = SyMapM.I;
    this.colse();
    map.updateLastAwardTime(ShenYM.I.getSYServerTime() - gSettleTime(this.gid));
    map.updateOneBuildData({
      Block: this.index,
      UserId,
      MinerId: UserId,
      Head: Show_Head,
      HeadFrame: Show_HeadFrame,
    });
    E.I.onE(EId.On_SYMap_UpdateBuilding, this.index);
  }

  private offerPosition(name: string): void {
    MsgBox.Ask(`<color=#8D5D2C>神位需达到【${name}】才可祈祷，是否前往提升神位？</color>`, () => openBig(UI_PH.SYSW), {
      cross: true,
      yes: '前往',
    });
  }

  private confirmAlone(): void {
    MsgBox.Ask('<color=#8D5D2C>关闭后不可再设置驻守伙伴，但不影响祈祷\n是否祈祷</color>', () => this.send(), {
      cross: true,
      hasCheck: ({ isChecked }) => {
        ShenYM.I.isPrayerCloseSilent = isChecked;
      },
    });
  }
}
