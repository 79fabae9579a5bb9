import { Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import { getIsRunning, rowOfFunction } from '#s/m/actNte/slots';
import { KuaFuFn } from '../../ids';
import { HubPage } from '../../v/HubPage';
import { RlcFgtM } from '../RlcFgtM';
import { RlcFgtN } from '../RlcFgtN';
import { RFDelg } from './RFDelg';
import { RFRank } from './RFRank';
import { holderOf } from './words';

const areas = () => rowsOf(Config.I.Cfg_YJZDInfo);

/** The relic contest's page: the areas with their holders, and the way in. */
export class RlcFgt extends HubPage {
  list!: List;
  hours!: Label;

  /** The area that each card shows. */
  private readonly shown = new Map<Node, number>();

  override onLoad(): void {
    this.addEach([EId.On_RlcInfoData, EId.On_RlcScoreData, EId.On_ActStartChange], this.draw);
  }

  override stData(): void {
    this.hours.string = rowOfFunction(KuaFuFn.relic)?.OpenTimeDesc ?? '';
    RlcFgtN.I.C2SRlcInfo();
    RlcFgtN.I.C2SRlcAreaScrData(areas()[0]?.Id ?? 0);
    this.draw();
  }

  renderArea(card: Node, index: number): void {
    const { Id, Name, BossLv, BossId, AdscPrize } = areas()[index];
    const area = RlcFgtM.I.getRlcInfoById(Id);
    const contest = rowOfFunction(KuaFuFn.relic);
    const isOpen = Boolean(area && (area.Open || (contest && getIsRunning(contest) && !area.SceneCloseTime)));
    const [best] = RlcFgtM.I.getRlcAreaScrDataById(Id) ?? [];
    if (!this.shown.has(card)) this.bind(card);
    this.shown.set(card, Id);
    setSprite(card.need('scenery/image', Sprite), `i/m/kuafu/rlcFgt/area${Id}`);
    card.need('name', Label).string = Name;
    card.need('boss', Label).string = BossId ? `${BossLv}级 ${Config.I.Cfg_Monster_Data[BossId]?.Name ?? ''}` : '';
    card.need('facts/holder', Label).string = `占领仙宗：${holderOf(Id)}`;
    card.need('facts/best', Label).string = `最高积分：${best?.Score ?? 0}`;
    card.need('join').active = isOpen;
    card.need('closed').active = !isOpen;
    ShowItems(card.need('items'), RewardM.I.gReward(AdscPrize));
  }

  showCommissions(): void {
    RFDelg.Show();
  }

  private bind(card: Node): void {
    const areaId = () => this.shown.get(card) ?? 0;
    UIMgr.I.clk(card.need('join'), () => RlcFgtN.I.C2SRlcJoinScene(areaId()), this);
    UIMgr.I.clk(card.need('closed'), () => MsgToast.Show(`遗迹争夺未开放，开放时间为${this.hours.string}`), this);
    UIMgr.I.clk(card.need('scores'), () => RFRank.Show(areaId()), this);
  }

  private draw(): void {
    this.list.numItems = areas().length;
  }
}
