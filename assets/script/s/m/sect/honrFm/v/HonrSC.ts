import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { SkinM } from '#s/m/skin/SkinM';
import { loopOn } from '#s/uts/loopingSheet';
import type { S2CGetSectWarLastWinLeader } from '#types/proto';
import { SectFn } from '../../ids';
import { fullName } from '../../texts';
import { HourFMN } from '../HourFMN';
import { GO_LIGHT } from '../ids';
import { leadAway } from './leadAway';

const STEPS_OF_A_REALM = 4;

/** The master of the sect that won the last sect war. */
export class HonrSC extends BaseActivity {
  champion!: Node;
  figure!: Node;
  sprNo!: Node;
  realm!: Sprite;
  sect!: Label;
  nick!: Label;
  power!: ZhanLiNode;
  btnPraise!: Node;
  praises!: Label;
  hint!: Node;
  goLight!: Node;

  override onLoad(): void {
    this.addE(EId.On_S2CSectHonSCInfo, this.draw);
    this.addE(EId.On_S2CSectSCPraise, ({ Praise }) => this.showPraises(Praise));
    this.addE(RoleM.I.getAttrEId('SectWarTodayPraise'), this.showHint);
    loopOn(this.goLight, GO_LIGHT);
  }

  override onEnable(): void {
    HourFMN.I.c_GetHSC();
  }

  praise(): void {
    if (RoleM.I.d.SectWarTodayPraise) MsgToast.Show('今日已点赞');
    else HourFMN.I.c_ScPraise();
  }

  go(): void {
    leadAway(SectFn.war, this.host);
  }

  private showPraises(count: number): void {
    this.praises.string = `点赞 ${count}`;
    this.showHint();
  }

  private showHint(): void {
    this.hint.active = !RoleM.I.d.SectWarTodayPraise;
  }

  private draw(leader: S2CGetSectWarLastWinLeader): void {
    const { PlayerId, SWorld, SectNick, Realm, RoleId, FV, Praise } = leader;
    this.champion.active = this.btnPraise.active = PlayerId > 0;
    this.sprNo.active = !PlayerId;
    this.sect.string = PlayerId ? WorldStrFormat(SWorld) + SectNick : '虚位以待';
    this.nick.string = PlayerId ? fullName(leader) : '虚位以待';
    if (!PlayerId) return;
    this.realm.node.active = Realm > 0;
    if (Realm)
      setSprite(this.realm, `i/m/player/realm1/xianjie_${`${Math.ceil(Realm / STEPS_OF_A_REALM)}`.padStart(2, '0')}`);
    this.showPraises(Praise);
    this.power.show(FV);
    this.figure.clearChildren();
    this.figure.addChild(SkinM.I.gHDTZSkinNode(Config.I.Cfg_Config_SectWar.SWWinnerSkinId.split('|'), RoleId));
  }
}
