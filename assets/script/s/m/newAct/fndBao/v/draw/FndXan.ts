import { act, type Label, type Node, type Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { CouldAni } from '#m/map/CouldAni';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showCopies } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { SkipDraws } from '#s/com/v/SkipDraws';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { S2CActXunBaoDraw, S2CGetActXunBaoData, S2CGetActXunBaoInfo, XunBaoPrize } from '#types/proto';
import { XBActM } from '../../XBActM';
import { XBActN } from '../../XBActN';
import type { FdXBtn } from '../bar/FdXBtn';
import { ScoreHunt } from '../score/ScoreHunt';
import { FdXHd } from './FdXHd';
import type { ItmXB } from './ItmXB';

const PARADE = 1;
const ALTAR = 2;
/** Cells that stand twice, so that the strip can start anew unseen. */
const REPEATED = 6;
const SPEED = 50;

/** The draw page of one treasure hunt. */
export class FndXan extends ScoreHunt {
  scenery!: Sprite;
  leftSui!: Sprite;
  altar!: ItmXB;
  clouds!: Node;
  aniBox!: Node;
  svCnt!: Node;
  cell!: Node;
  sure!: Node;
  itemBox!: BgItem;
  leftLab!: Label;
  dbTip!: Node;
  lock!: Node;

  private counters: S2CGetActXunBaoData | null = null;
  private onParade: XunBaoPrize[] = [];
  private runItemIndex = 0;
  private isParading = false;
  /** The length of one round of the strip; 0 while it stands. */
  private moreCellX = 0;

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_S2CGetActXunBaoData, this.showSure);
    this.addE(EId.On_S2CActXunBaoAllTake, () => XBActN.I.xb_c_data(this.actId));
  }

  override Show(actId: number): void {
    const model = XBActM.I;
    const isAltar = model.getTemplate(actId) === ALTAR;
    this.altar.node.active = isAltar;
    this.clouds.active = !isAltar;
    setSprite(this.leftSui, `i/m/newAct/fndBao/com/${model.getFndTitle(actId)}`);
    setSprite(this.scenery, `i/m/newAct/fndBao/com/scene-${actId}`);
    super.Show(actId);
    if (!model.redTmp[actId]) return;
    RDM.I.ChgSta(RId.ActBase + actId, false);
    E.I.onE(EId.On_RedDot_State_Change);
    delete model.redTmp[actId];
  }

  override update(dt: number): void {
    if (!this.moreCellX) return;
    this.svCnt.x -= SPEED * dt;
    if (this.svCnt.x <= -this.moreCellX) this.svCnt.x = 0;
  }

  showLog(): void {
    Views.FndLog.Show('寻宝记录', this.actId);
  }

  closeSure(): void {
    this.sure.active = false;
  }

  protected override setUpBar(bar: FdXBtn): void {
    super.setUpBar(bar);
    bar.setBtnWidth(190);
  }

  /** It shows none. */
  protected override askScore(): void {}

  protected override onInfo({ XunBaoItem }: S2CGetActXunBaoInfo): void {
    const prizes = XunBaoItem.toSorted((a, b) => a.SortId - b.SortId);
    if (this.counters) this.showSure(this.counters);
    if (this.altar.node.active) this.altar.init(this.actId, prizes);
    const isFirst = ({ ExtParam }: XunBaoPrize, at: number) =>
      ExtParam && prizes.findIndex((prize) => prize.ExtParam === ExtParam) === at;
    const distinct = prizes.filter(isFirst);
    const idsOf = (list: readonly XunBaoPrize[]) => list.map(({ Id }) => Id).join();
    if (idsOf(distinct) === idsOf(this.onParade)) return;
    this.onParade = distinct;
    const pitch = this.cell.width;
    showCopies(this.svCnt, this.cell, [...distinct, ...distinct.slice(0, REPEATED)], (cell, prize, at) => {
      cell.x = (at + 0.5) * pitch;
      cell.need('', FdXHd).setD(prize, this.actId);
    });
    this.svCnt.x = 0;
    this.moreCellX = pitch * distinct.length;
    if (XBActM.I.getTemplate(this.actId) === PARADE && !this.isParading) {
      this.isParading = true;
      this.showNext();
    }
  }

  protected override onDrawn(reply: S2CActXunBaoDraw): void {
    if (reply.Tag) return;
    const show = () => {
      if (!this.isValid) return;
      this.lock.active = false;
      this.showResult(reply, (popup) => {
        const { Name = '', ExChFunId = 0 } = Config.I.Cfg_ActXunBao[reply.ActId] ?? {};
        popup.sXBData(Name, reply.Score, reply.AddScore, ExChFunId);
      });
    };
    this.lock.active = !SkipDraws.on;
    if (SkipDraws.on) show();
    else CouldAni.pass(this, show);
  }

  /** The guaranteed prize, until it has come. */
  private showSure(counters: S2CGetActXunBaoData): void {
    if (counters.ActId !== this.actId) return;
    this.counters = counters;
    const { TotalTimes, DoublePrize } = counters;
    const { Type3ItemId = 0, Type3ItemCount = 0, Type3ItemNeedTotalTimes = 0 } = this.info ?? {};
    this.dbTip.active = DoublePrize === 1;
    this.sure.active = TotalTimes < Type3ItemNeedTotalTimes;
    if (!this.sure.active) return;
    this.itemBox.fill({ IId: Type3ItemId, N: Type3ItemCount }, { needName: false });
    this.leftLab.string = String(Type3ItemNeedTotalTimes - TotalTimes);
  }

  /** One prize after the other shows its attack. */
  private showNext(): void {
    const figures = this.onParade.map(({ ExtParam }) => this.figureOf(ExtParam)).filter(Boolean);
    if (!figures.length) return;
    const resId = figures[this.runItemIndex++ % figures.length];
    const figure = new AiaCom(resId, ACTION_RES_TYPE.PET, ACTION_DIRECT.DEFAULT, ACTION_TYPE.ATTACK, 'once', () =>
      figure.runAction(
        act.sequence(
          act.fadeOut(0.5),
          act.call(() => this.isValid && this.showNext()),
          act.destroySelf(),
        ),
      ),
    );
    // A pet is small beside the figures that the other draws show there.
    figure.scale = 1.8;
    this.aniBox.addChild(figure);
  }

  private figureOf(id: number): number {
    if (this.info?.RelatedCfg === 'Cfg_PetA') return Config.I.GetPetAInfoById(id)?.AnimId ?? 0;
    return Config.I.GetPetInfoById(id)?.AnimId ?? 0;
  }
}
