import { type Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { Views } from '#m/ui/Views';
import { getDarkNamecolor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { ActM } from '#s/m/activy/ActM';
import { UNRANKED, VACANT } from '#s/m/activy/rankPrizes';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RUSH_TEXT } from '../../ids';
import { ACTRankType } from '../../kinds';
import { RushM } from '../../RushM';
import { RushN } from '../../RushN';
import type { RushRankData } from '../../records';
import type { CBGdIt } from './CBGdIt';
import type { PlaceHead } from './PlaceHead';
import { familyLine, thresholdWord } from './wording';
import { XCBRnk } from './XCBRnk';

const { UPCB, SCORECB, ZDCB, SCOREACT } = ACTRankType;
const OWN_VALUE = {
  [UPCB]: ['我的战力', 'font_cb_zhanli'],
  [SCORECB]: ['我的积分', 'font_cb_jifen'],
  [ZDCB]: ['我的砸蛋值', 'font_zadanzhi'],
  [SCOREACT]: ['我的积分', 'font_cb_jifen'],
};
/** It has no day before it. */
const FIRST_RUSH = 51_001;
const ITEM_INFO = 122;

/** The page of a rush: its leader in person, the next places, and where the player stands. */
export class CBRkMn extends BaseActivity {
  Grd_Tle!: Label;
  N_TomAct!: Node;
  TomAct_Nick!: Label;
  yesterdayRk!: Node;
  btnUp!: Node;
  JFHelpBtn!: Node;
  headNd!: PlaceHead;
  nameLb!: Label;
  familyLb!: Label;
  rAward!: Node;
  rAni!: Node;
  bat_bg!: Node;
  batTyp!: Sprite;
  BatLabSpr!: Sprite;
  batval!: Label;
  rankLmit!: Label;
  botTipsLab!: Label;
  batMyV!: Label;
  rankLb!: Label;
  lines: CBGdIt[] = [];

  private get actType(): ACTRankType {
    return RushM.I.gRType(this.actId).type;
  }

  override Show(actId: number): void {
    this.actId = actId;
    const kind = this.actType;
    if (this.head) this.head.caption = kind === ZDCB ? '本轮剩余时间' : '剩余时间';
    super.Show(actId);
    const [words, picture] = OWN_VALUE[kind];
    this.botTipsLab.string = words;
    setSprite(this.BatLabSpr, `i/m/xinFCB/${picture}`);
    this.Grd_Tle.string = `${RushM.I.gBType(actId, 2).t}之王`;
    this.TomAct_Nick.string = RushM.I.getTomoAct(actId);
    this.N_TomAct.active = this.TomAct_Nick.string !== '';
    const hasYesterday = Config.I.Cfg_ActRank_Data[actId]?.Tag === 1 && actId !== FIRST_RUSH;
    this.yesterdayRk.active = hasYesterday && Game.I.MergeServerOpenAge !== 1;
    this.btnUp.active = kind === SCORECB || kind === ZDCB;
    this.addE(EId.On_Act_Rank, this.onNews);
    this.addE(EId.On_S2CActScore, this.onScore);
    this.draw();
    RushN.I.CActRank(actId);
  }

  showYesterday(): void {
    RushN.I.GetActRankEndData();
  }

  showList(): void {
    XCBRnk.Show(this.actId);
  }

  raise(): void {
    Link.I.To(Config.I.Cfg_ActRank_Data[this.actId]?.FuncId ?? 0);
  }

  showScoreHelp(): void {
    if (this.actType === SCOREACT) {
      Views.Resume.ShowId(ActM.I().getHelpIdByActId(this.actId));
      return;
    }
    const [text, unit] = this.actType === ZDCB ? [RUSH_TEXT.eggHelp, '砸蛋值'] : [RUSH_TEXT.scoreHelp, '积分'];
    const lines = RushM.I.gJFTipsData(this.actId).map(({ ItemId, AddScore }) => {
      const { Name = '', Quality = 0 } = Config.I.GetCfgItem(ItemId) ?? {};
      const colour = `color=${getDarkNamecolor(Quality)}`;
      return `<${colour} click='|${ITEM_INFO},${ItemId}|'><u>${Name}</u></c> <${colour}> +${AddScore}${unit}</c>\n`;
    });
    Views.Resume.Show(Config.I.getMsgC(text, lines.join(''), RushM.I.gBType(this.actId, 2).t));
  }

  firstD(first: RushRankData): void {
    const kind = this.actType;
    const { name, role, fv } = first;
    const picture = kind === ZDCB ? '' : RushM.I.gBType(this.actId).p;
    this.batTyp.node.active = picture !== '';
    if (picture) setSprite(this.batTyp, picture);
    this.bat_bg.active = !(kind === SCORECB && !role) && !(kind === SCOREACT && !fv);
    this.rankLmit.string = name ? '' : `${thresholdWord(kind)} ${first.RankLimit}`;
    this.nameLb.string = name || VACANT;
    this.familyLb.string = name && kind !== SCOREACT ? familyLine(first.family) : '';
    this.headNd.show(first, kind !== SCOREACT, true);
    ShowItems(this.rAward, first.bPrize);
    if (kind === SCOREACT) this.Grd_Tle.string = Config.I.GetCfgItemName(String2Items(first.bPrize)[0]?.id ?? 0);
    const showcase = !role && kind === ZDCB ? null : RushM.I.getCurRkShowRole(first, this.actId, 1);
    this.rAni.clearChildren();
    this.rAni.addChild(showcase ?? vacantSign());
    this.batval.string = ConvertNum(kind === SCOREACT ? fv : (showcase?._fightVal ?? fv));
  }

  private draw(): void {
    const [first, ...others] = RushM.I.gRank3(this.actId);
    if (first) this.firstD(first);
    for (const [at, line] of this.lines.entries()) line.stData(others[at], this.actId, this.actType);
    const { r, fv } = RushM.I.gBaseInf(this.actId);
    this.batMyV.string = ConvertNum(fv);
    this.rankLb.string = r > 0 ? `第${r}名` : UNRANKED;
  }

  private onNews({ ActId }: { ActId: number }): void {
    if (ActId === this.actId) this.draw();
  }

  private onScore({ ActId }: { ActId: number }): void {
    if (ActId === this.actId) RushN.I.CActRank(ActId);
  }
}

function vacantSign(): Node {
  const sign = Object.assign(new Node('vacant'), { y: 160 });
  setSprite(sign.addComponent(Sprite), 'i/m/arena/topCpt/img_xuweiyidai');
  return sign;
}
