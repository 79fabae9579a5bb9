import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { numbersOf } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { gSkinR, gtSkId } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { CommonNet } from '#s/com/CommonNet';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { BgItem } from '#s/com/item/BgItem';
import { markCell, ShowItemList } from '#s/com/item/itemLists';
import { ActivityNet } from '#s/m/activy/ActivityNet';
import { ActM } from '#s/m/activy/ActM';
import type { ArrowStrip } from '#s/m/boss/v/strip/ArrowStrip';
import { GradUI } from '#s/m/grade/GradUI';
import type { ActHead } from '#s/m/newAct/com/v/ActHead';
import { PetM } from '#s/m/pet/PetM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { LimitTimeFightStep } from '#types/proto';
import { CHALLENGE_RULES } from '../ids';
import { TCFlRd } from './TCFlRd';

const TURN_MS = 33;
const PET = 5;
const FAIRY = 6;
const SHINE = 'e/guanKa/ui_8036';
const FIRST_PRIZE = 'i/com/kit/star-on';
const CORNER = { x: -34, y: 34 };
const PARTS = ['roleResID', 'wingResID', 'weaponResID'] as const;
const ENOUGH = '#46ff69';
const TOO_WEAK = '#ff4242';

/** A tower of floors that are fought one after another, with a grand prize above the last. */
export class TimChl extends WinBig {
  static Show(actId: number): void {
    UIMgr.I.showWindowFrameBig<TimChl>({ prefabName: 'p/m/newAct/timChl/TimChl' }, actId);
  }

  head!: ActHead;
  n_List!: ArrowStrip;
  n_Drops!: Node;
  n_curr!: Node;
  n_passed!: Node;
  n_further!: Node;
  l_fv!: Label;
  l_selfFV!: Label;
  btnFight!: Node;
  shine!: Node;
  l_limitFloor!: Label;
  untilPrize!: Node;
  l_BigRewardName!: Label;
  n_BigRewardAnim!: Node;
  n_BigRewardItem!: Node;
  n_SSR!: Sprite;

  actid = 0;
  private floors: readonly LimitTimeFightStep[] = [];
  private passed = 0;
  private chosen = 0;

  override init([actId = 0]: [actId?: number]): void {
    this.actid = actId;
    CommonNet.I.lastActid = actId;
    RedDot.Add(RId.ActBase + actId, this.btnFight, { x: 96, y: 26 });
    RedDot.Add(RId.ActBase + actId, this.winframe.btns[0]);
    this.addE(EId.On_GetActPrize, ({ ActId }) => ActId === actId && this.colse());
    this.addE(EId.On_RoleAttr_Change, ({ FightValue }) => FightValue && this.drawPower());
    this.head.onRules = () => Views.Resume.ShowId(CHALLENGE_RULES);
    this.head.show(actId);
    AiaCfg.I.showEffect(SHINE, this.shine, 'loop');
    this.build();
  }

  renderFloor(item: Node, index: number): void {
    const floor = item.need('', TCFlRd);
    item.name = `floor${this.floors[index].Idx}`;
    floor.setData(this.floors[index], this.passed, (idx) => this.choose(idx));
    floor.setSelect(this.floors[index].Idx === this.chosen);
  }

  /** The server fights the next floor, whichever is looked at. */
  fight(): void {
    if (!isKeptByFight()) ActivityNet.I().C2SGetActPrize(this.actid, { quiet: false });
  }

  private build(): void {
    const { Items = [], CurrIdx = 0 } = ActM.I().getLimitTimeFight(this.actid) ?? {};
    this.floors = Items;
    this.passed = CurrIdx;
    this.choose(Math.min(CurrIdx + 1, Items.length));
    if (CurrIdx >= Items.length / 2) this.after(TURN_MS, () => this.n_List.bossSV.onRight());
    this.drawGrand();
  }

  private get floor(): LimitTimeFightStep | undefined {
    return this.floors.find(({ Idx }) => Idx === this.chosen);
  }

  private choose(idx: number): void {
    this.chosen = idx;
    this.n_List.show(this.floors.map(() => false));
    const prizes = (this.floor?.Prize ?? []).map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
    ShowItemList(this.n_Drops, prizes, {}, (cell, at) => markCell(cell, 'SpriteMark', at === 0 && FIRST_PRIZE, CORNER));
    this.n_curr.active = this.passed + 1 === idx;
    this.n_passed.active = this.passed + 1 > idx;
    this.n_further.active = this.passed + 1 < idx;
    this.drawPower();
  }

  private drawPower(): void {
    const asked = this.floor?.FightValue ?? 0;
    const own = RoleM.I.d.FightValue;
    this.l_fv.string = ConvertNum(asked);
    this.l_selfFV.string = ConvertNum(own);
    this.l_fv.node.color = own < asked ? TOO_WEAK : ENOUGH;
    this.shine.active = own >= asked;
  }

  private drawGrand(): void {
    const last = this.floors[this.floors.length - 1];
    const left = (last?.Idx ?? 0) - this.passed;
    this.l_limitFloor.string = left > 0 ? `${left}层` : '已领取';
    this.untilPrize.active = left > 0;
    const [prize] = last?.Prize ?? [];
    const item = Config.I.GetCfgItem(prize?.ItemId ?? 0);
    if (!prize || !item) return;
    this.l_BigRewardName.string = item.Name;
    const figure = last.FinalPrizeShow ? dressed(last.FinalPrizeShow) : GradUI.getAniByItemId(item.Id);
    this.n_BigRewardAnim.clearChildren();
    if (figure) this.n_BigRewardAnim.addChild(figure);
    BgItem.fillSlot(this.n_BigRewardItem, { IId: item.Id, N: prize.ItemNum }, { needName: false, needLevel: false });
    const pet = item.DetailType === PET ? Config.I.GetPetInfoById(item.DetailId) : undefined;
    const fairy = item.DetailType === FAIRY ? Config.I.GetPetAInfoById(item.DetailId) : undefined;
    this.n_SSR.node.active = Boolean(pet || fairy);
    if (pet) PetM.I.XYS(pet.Rarity, this.n_SSR);
    if (fairy) setSprite(this.n_SSR, gSkinR(fairy.Quality));
  }
}

/** The own role in up to three skins, "body|wing|weapon". */
function dressed(skins: string): Node {
  const look = { ...CfgPse.I.getRoleSkinResID(), roleResIDJXSC: 0 };
  for (const [at, id] of numbersOf(skins).entries()) {
    const skin = id > 0 && PARTS[at] ? Config.I.Cfg_Skin_Data[id] : undefined;
    if (skin) look[PARTS[at]] = Number(gtSkId(skin.AnimId));
  }
  const figure = AiaMgr.I.getRoleNodeByConfig(look);
  figure.changeToShow = true;
  figure.plates.showHideTitle(false);
  return figure;
}
