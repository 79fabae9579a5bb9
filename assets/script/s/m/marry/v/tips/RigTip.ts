import type { Label, Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { S2CWeddingRing } from '#types/proto';
import { MarryFn } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { ringGears, ringValues } from '../../rules';
import { showTreasure } from '../com/helpers';

const VIEWED_PLAYER = 3;

const allSkills = () =>
  rowsOf(Config.I.Cfg_WeddingRingSkill_Data)
    .map(({ Id, Name }) => `${Name}　${MarryM.I.getRingSkilInfo(0, Id).Desc}`)
    .join('\n');

/** A player's wedding ring, as the role window and another player's card show it. */
export class RigTip extends CmpBse {
  /** Kind 3 is another player's ring. */
  static Show(userId: number | null, kind: number, d?: Pick<RoleAttrs, 'RingGear'>): void {
    const other = kind === VIEWED_PLAYER && userId !== RoleM.I.userID ? userId : null;
    UIMgr.I.showPrefab('p/m/marry/RigTip', GmMgr.I.topUI, (node) => node.need('', RigTip).showOf(other, d));
  }

  ani!: Node;
  ringName!: Label;
  level!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  skills!: Label;
  btnGo!: Node;
  goText!: Label;

  go(): void {
    if (Link.I.To(MarryM.I.isBound() ? MarryFn.ring : MarryFn.marry)) this.colse();
  }

  private showOf(other: number | null, d?: Pick<RoleAttrs, 'RingGear'>): void {
    const model = MarryM.I;
    this.btnGo.active = !other;
    this.goText.string = model.isBound() ? '前往培养' : '前往结缘';
    const viewed = () => (model.M_TarRing_Info?.UserId === other ? model.M_TarRing_Info : { Gear: d?.RingGear });
    this.draw((other ? viewed() : model.getMRingInfo()) ?? {});
    if (!other) return;
    this.addE(EId.On_WedRing, () => this.draw(viewed()));
    MarryN.I.CSTarWedRing(other);
  }

  /** Without a ring it shows the best that there is. */
  private draw({
    Gear = 0,
    Level = 0,
    GmLevel = 0,
    CommonSkills = [],
    ExclusiveSkills = [],
  }: Partial<S2CWeddingRing>): void {
    const best = { Gear: ringGears().length, Level: 0, GmLevel: 0 };
    const { FV, Name, GerInfo, GetAttr, RingAttr, GMAttr } = ringValues(Gear ? { Gear, Level, GmLevel } : best);
    const learned = [...CommonSkills, ...ExclusiveSkills]
      .filter(({ L }) => Gear && L)
      .map(({ I, L }) => {
        const { Name, Desc } = MarryM.I.getRingSkilInfo(L, I);
        return `${Name} Lv.${L}　${Desc}`;
      });
    if (GerInfo) showTreasure(this.ani, GerInfo.AnimId);
    this.ringName.string = Name;
    this.level.string = Gear ? `等级 ${Level}　共鸣 ${GmLevel}` : '尚未结缘';
    this.power.show(FV);
    this.attrs.show(Attribute.Sum([GetAttr, RingAttr, GMAttr]));
    this.skills.string = Gear ? learned.join('\n') || '尚未激活缘戒技能' : allSkills();
  }
}
