import type { Label, Node, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { withChildView } from '#s/com/childView';
import { FuncType } from '#s/m/grade/FuncType';
import type { S2COtherInfoGradeInfo, S2COwnerInfo } from '#types/proto';
import { PInfoM } from '../../PInfoM';
import { PInfoN } from '../../PInfoN';
import { PetSho } from '../lines/PetSho';
import { PartnerPage } from './PartnerPage';

export enum PartnerKind {
  fairy = 1,
  warGod,
  boys,
  mecha,
  hero,
  alien,
}

interface Kind {
  name: string;
  layout: string;
  ask(userId: number): void;
  isOwned(player: PInfoM): unknown;
}

export const KINDS: Record<PartnerKind, Kind> = {
  [PartnerKind.fairy]: {
    name: '天仙',
    layout: 'PFairy',
    ask: (id) => PInfoN.I.C2SOtherTPetA(id),
    isOwned: (player) => player.HTFormList ?? player.Fair_List_Arr.length,
  },
  [PartnerKind.warGod]: {
    name: '战神',
    layout: 'PMars',
    ask: (id) => PInfoN.I.C2SOtherInfoGradeInfo(id, FuncType.Warrior),
    isOwned: (player) => player.getUserGrade(FuncType.Warrior),
  },
  [PartnerKind.boys]: {
    name: '仙童',
    layout: 'PFayBoy',
    ask: (id) => PInfoN.I.C2SOtherKidsInfo(id),
    isOwned: (player) => player.getFBoy() || player.getFGrl(),
  },
  [PartnerKind.mecha]: {
    name: '偃甲',
    layout: 'PYanJia',
    ask: (id) => PInfoN.I.C2SOtherYanJiaInfo(id),
    isOwned: (player) => player.getYJId(),
  },
  [PartnerKind.hero]: {
    name: '英雄',
    layout: 'PHero',
    ask: (id) => PInfoN.I.C2SOtherHeroInfo(id),
    isOwned: (player) => player.heroSaintData.PlayerHeroDevelop.length,
  },
  [PartnerKind.alien]: {
    name: '异兽',
    layout: 'PRahi',
    ask: (id) => PInfoN.I.C2SOtherAlienInfo(id),
    isOwned: (player) => player.gSortList().length,
  },
};

const { FairyClass, FaQi, WarriorPet, GodClass, MarsBaby, YanJBW } = FuncType;
const LINES = [FairyClass, FaQi, WarriorPet, GodClass, MarsBaby, YanJBW];

/** Another player's partners, one kind at a time. A kind is asked for when it is chosen, and built with its reply. */
export class PPrtnr extends CmpBse {
  holder!: Node;
  noNod!: Node;
  noLbl!: Label;

  private _user!: S2COwnerInfo;
  private kind = PartnerKind.fairy;

  setData(user: S2COwnerInfo): void {
    this._user = user;
  }

  override start(): void {
    this.addE(EId.On_Info_PetA, () => this.open(PartnerKind.fairy));
    this.addE(EId.On_Ref_FBboy, () => this.open(PartnerKind.boys));
    this.addE(EId.On_Ref_YanJia, () => this.open(PartnerKind.mecha));
    this.addE(EId.On_Ref_Hero, () => this.open(PartnerKind.hero));
    this.addE(EId.On_Ref_Alien, () => this.open(PartnerKind.alien));
    this.addE(EId.On_Info_Grade, this.opnGrade);
    this.choose(this.kind);
  }

  onTab({ node }: Toggle): void {
    this.choose(Number(node.name) + 1);
  }

  hideUI(): void {
    for (const node of [this.noNod, ...this.holder.children]) node.active = false;
  }

  opnGrade(reply: S2COtherInfoGradeInfo): void {
    if (reply.GradeId === FuncType.Warrior) this.open(PartnerKind.warGod);
    else if (LINES.includes(reply.GradeId)) PetSho.Show(reply, this._user);
  }

  private choose(kind: PartnerKind): void {
    this.kind = kind;
    this.hideUI();
    KINDS[kind].ask(this._user.UserId);
  }

  private open(kind: PartnerKind): void {
    if (kind !== this.kind) return;
    const { name, layout, isOwned } = KINDS[kind];
    const isHeld = kind === PartnerKind.fairy && PInfoM.I.getPetAInfo.P.length > 0;
    this.noLbl.string = `${name}未${isHeld ? '出战' : '激活'}`;
    this.noNod.active = !isOwned(PInfoM.I);
    if (this.noNod.active) return;
    withChildView(this.holder, { name: layout, prefab: `p/m/player/info/${layout}`, type: PartnerPage }, (page) => {
      page.node.active = kind === this.kind;
      if (page.node.active) page.follow();
    });
  }
}
