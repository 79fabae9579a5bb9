import { type Label, type Node, Sprite } from '#engine';
import { MapID } from '#m/cfg/mapKinds';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { SceQut } from '#s/com/SceQut';
import type { TimeDw } from '#s/com/TimeDw';
import { GuideM } from '#s/m/guide/GuideM';
import { PetM } from '#s/m/pet/PetM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { loopOn } from '#s/uts/loopingSheet';
import { ActId } from '../../ids';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { GATE_FN, PARK_RULES, ParkKind, ZooFn } from '../ids';
import { shownPet } from '../parkPets';
import type { PetStrip } from './PetStrip';
import { ZooP } from './ZooP';

const GATE_AUCTION = 1;
const ON_BUTTON = { x: 69, y: 32 };
const ON_TAB = { x: 38, y: 38 };
const LOOKS = {
  [ParkKind.own]: { title: '灵兽园', mark: '本服', picture: 'i/m/sect/zoo/bg_lsy', opensWith: ZooFn.park },
  [ParkKind.pasture]: {
    title: '跨服灵兽园',
    mark: '跨服',
    picture: 'i/m/sect/zoo/bg_kflsy',
    opensWith: ZooFn.pasture,
  },
  [ParkKind.gate]: { title: '异界妖门', mark: '', picture: 'i/m/sect/yjym/bg_yjym', opensWith: GATE_FN },
};
/** The pasture's events, as the page counts down to them. */
const EVENTS = [
  [ActId.Act_CrsTJZoo, '天降珍宠'],
  [ActId.Act_CrsZoo, '珍兽BOSS'],
] as const;

/** The page of the park window: three fields to choose from, what lives there, and the way in. */
export class Zoo extends CmpBse {
  scenery!: Sprite;
  title!: Label;
  parkArea!: Node;
  pets!: Node;
  gateArea!: Node;
  marker!: Node;
  /** By `ParkKind`, from 1. */
  fields: Node[] = [];
  btnEnter!: Node;
  btnCrsEnter!: Node;
  btnShop!: Node;
  btnAuction!: Node;
  caption!: Label;
  countdown!: TimeDw;
  strip!: PetStrip;
  /** For the rarest of the field. */
  figures: Node[] = [];

  curParkType: ParkKind | 0 = 0;

  override onLoad(): void {
    const [own, pasture, gate] = this.fields;
    RedDot.Add(RId.Sect_Zoo_Btn, this.btnEnter, ON_BUTTON);
    RedDot.Add(RId.Sect_Zoo_Btn, own, ON_TAB);
    RedDot.Add(RId.Sect_CrsZoo_Btn, this.btnCrsEnter, ON_BUTTON);
    RedDot.Add(RId.Sect_CrsZoo_Btn, pasture, ON_TAB);
    RedDot.Add(RId.Sect_YJYM, this.gateArea.need('btnGate'), ON_BUTTON);
    RedDot.Add(RId.Sect_YJYM, gate, ON_TAB);
    RedDot.Add(RId.Auc_2, this.btnAuction, { x: 25, y: 25 });
    loopOn(own.need('ani'), 'e/zoo/ui_6581');
    const isGateOpen = OpenLmtM.isOpen(GATE_FN);
    setSprite(gate.need('icon', Sprite), `i/m/sect/zoo/btn_yjym${isGateOpen ? 2 : 1}`);
    if (isGateOpen) loopOn(gate.need('ani'), 'e/zoo/ui_8259');
    this.btnShop.active = !Game.I.paymentsAreOff;
    this.addEach([EId.On_SPark_Group, EId.On_Spark_GATStampRe, EId.On_ActTime_Change], this.upData);
    this.changeSel();
  }

  override start(): void {
    if (GuideM.I.funcId === ZooFn.park && !GuideM.I.getTaskS())
      E.I.onE(EId.On_XSYD, [{ Node: this.btnEnter, tips: '点击进入灵兽园', NCom: true }]);
  }

  chooseOwn(): void {
    this.choose(ParkKind.own);
  }

  choosePasture(): void {
    this.choose(ParkKind.pasture);
  }

  chooseGate(): void {
    this.choose(ParkKind.gate);
  }

  showRules(): void {
    if (this.curParkType === ParkKind.gate) Views.YJYMSM.Show();
    else Views.Resume.ShowId(this.curParkType === ParkKind.own ? PARK_RULES.own : PARK_RULES.pasture);
  }

  openShop(): void {
    Link.I.To(ZooFn.shop);
  }

  openAuction(): void {
    Views.AucP.Show(GATE_AUCTION);
  }

  preview(): void {
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/sect/zoo/ZooPev' });
  }

  enterZooSce(): void {
    SceQut.Show(MapID.zooBat, () => SectN.I.CSEnterAniPark());
  }

  enterCrsZooSce(): void {
    SceQut.Show(MapID.zooKFBat, () => SectN.I.CSEnterCPasture());
  }

  private choose(kind: ParkKind): void {
    if (!OpenLmtM.CalcLimit(LOOKS[kind].opensWith)) return;
    SectM.I.park.parkType = kind;
    this.changeSel();
  }

  /** What lives in the field, the rarest first, and when something happens there. */
  private upData(): void {
    const kind = this.curParkType;
    if (!kind || kind === ParkKind.gate) return;
    const model = SectM.I;
    const pets = kind === ParkKind.own ? model.park.getGroupPet(model.park.parkGId) : model.pasture.getCrossPet();
    const rarestFirst = pets.toSorted((a, b) => b.Rarity - a.Rarity || a.Id - b.Id);
    const shown = rarestFirst.flatMap((pet) => shownPet(pet) ?? []);
    this.strip.show(shown);
    for (const [index, holder] of this.figures.entries()) {
      const figure = shown[index] && PetM.I.gPetNd(shown[index]);
      holder.clearChildren();
      if (figure) holder.addChild(figure);
    }
    if (kind === ParkKind.own) this.countToBeast();
    else this.countToEvent();
  }

  private countToBeast(): void {
    const { GodAniTimestamp: out, CollapseTimestamp: next } = SectM.I.park;
    const isOut = out > Now();
    this.caption.string = isOut ? '神兽已破封，剩余' : '神兽破封倒计时';
    this.countdown.stTime(Now(), isOut ? out : next);
  }

  private askTimes(): void {
    this.caption.string = '';
    this.countdown.stopTime();
    for (const [id] of EVENTS) ActComN.I.CSGetActTimes(id);
  }

  private countToEvent(): void {
    const rounds = EVENTS.flatMap(([id, name]) => {
      const round = ActComM.I.ATime[id];
      return round && round.timeE > Now() ? { name, ...round } : [];
    }).sort((a, b) => a.timeS - b.timeS);
    if (!rounds.length) return;
    const [{ name, timeS, timeE }] = rounds;
    const isOn = timeS <= Now();
    this.caption.string = isOn ? `${name}进行中，剩余` : `${name}开启倒计时`;
    this.countdown.stTime(Now(), isOn ? timeE : timeS, () => this.askTimes());
  }

  private changeSel(): void {
    const kind = SectM.I.park.parkType;
    if (kind === this.curParkType) return;
    this.curParkType = kind;
    const { title, mark, picture } = LOOKS[kind];
    ZooP.I?.winframe.setTitle(title);
    this.title.string = mark;
    this.title.node.parent!.active = Boolean(mark);
    this.fields[kind - 1].addChild(this.marker);
    this.parkArea.active = this.pets.active = kind !== ParkKind.gate;
    this.gateArea.active = kind === ParkKind.gate;
    this.btnEnter.active = kind === ParkKind.own;
    this.btnCrsEnter.active = kind === ParkKind.pasture;
    setSprite(this.scenery, picture);
    if (kind === ParkKind.pasture) this.askTimes();
    this.upData();
  }
}
