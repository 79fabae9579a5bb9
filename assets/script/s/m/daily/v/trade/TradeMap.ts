import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { inBrown } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { loopOn } from '#s/uts/loopingSheet';
import { TradeState } from '../../ids';
import { type TradeInfo, TradeM } from '../../TradeM';
import { TradeN } from '../../TradeN';
import { priceText } from '../pages';

type Point = { x: number; y: number };

const within = (value: number, slack: number) => Math.max(-slack, Math.min(slack, value));

/** The trade map: the way that lies ahead, and the caravan on it. */
export class TradeMap extends CmpBse {
  /** Has a "Node" + id for each station and a "Road" + a_b for each road. */
  map!: Node;
  NodeMask!: Node;
  SpriteOver!: Node;
  mSelf!: Node;
  IconAni!: Node;
  dot!: Node;
  BtnOneKey!: Node;

  private trace: Point[] = [];
  private seconds = 0;
  private passed = 0;

  override onLoad(): void {
    this.addE(EId.On_Trade_Data_Change, this.fill);
    this.addE(EId.On_Trade_Surprise, (text) => MsgToast.ShowRaw(text));
    this.NodeMask.on('size-changed', this.fill, this);
    loopOn(this.dot, 'e/trade/ui_6903');
  }

  override onEnable(): void {
    this.fill();
  }

  /** By frame time, so that the caravan is on time at any frame rate. */
  override update(dt: number): void {
    if (this.trace.length < 2 || this.passed >= this.seconds) return;
    this.passed = Math.min(this.seconds, this.passed + dt);
    const along = (this.passed / this.seconds) * (this.trace.length - 1);
    const index = Math.min(Math.floor(along), this.trace.length - 2);
    const from = this.trace[index];
    const to = this.trace[index + 1];
    const share = along - index;
    this.IconAni.scaleX = this.trace[Math.min(index + 4, this.trace.length - 1)].x < from.x ? -1 : 1;
    this.roleMove({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
  }

  askOneKey(): void {
    const cost = TradeM.I.gTradInf().okPirce;
    const finish = () => {
      // Goes out at any rate, and its refusal says nothing.
      ensure(cost);
      TradeN.I.CFast();
    };
    MsgBox.Ask(`是否消耗${inBrown(priceText(cost))}一键完成本次跑商?`, finish, { cross: true });
  }

  private station(id: number): Node | null {
    return this.map.getChildByName(`Node${id}`);
  }

  private fill(): void {
    const info = TradeM.I.gTradInf();
    const state = TradeM.I.gState();
    const here = this.station(info.lastPos);
    const goal = this.station(info.endPos);
    this.BtnOneKey.active = state !== TradeState.Not && state !== TradeState.UnGetPrize;
    for (const child of this.map.children) if (child.name.startsWith('Road')) child.active = false;
    this.trace = here && TradeM.I.isTravelling() ? this.getTrace(here, info) : [];
    this.dot.active = this.trace.length > 0;
    if (goal) this.dot.setPosition(goal.x, goal.y);
    if (!here) return;
    // The way began when the caravan reached its last station, which may be a while ago.
    const since = info.thisWay.find(({ Id }) => Id === info.lastPos)?.ArriveTime ?? 0;
    this.seconds = Math.max(info.rTime, TradeM.I.gEndTime() - since);
    this.passed = this.seconds - info.rTime;
    this.SpriteOver.setPosition(here.x, here.y);
    this.roleMove(here);
  }

  private getTrace(here: Node, { thisWay, lastPos }: TradeInfo): Point[] {
    const ahead = thisWay.slice(thisWay.findIndex(({ Id }) => Id === lastPos)).map(({ Id }) => Id);
    const trace: Point[] = [here];
    for (const [index, to] of ahead.slice(1).entries()) {
      const from = ahead[index];
      const road = this.map.getChildByName(`Road${Math.min(from, to)}_${Math.max(from, to)}`);
      const station = this.station(to);
      if (!road || !station) {
        console.error('路点数据错误!!!!!');
        return [];
      }
      road.active = true;
      trace.push(...(to > from ? road.children : road.children.toReversed()), station);
    }
    return trace;
  }

  /** Keeps the caravan in the middle, as far as the map's edges allow. */
  private roleMove({ x, y }: Point): void {
    const { map, NodeMask: window } = this;
    map.setPosition(within(-x, (map.width - window.width) / 2), within(-y, (map.height - window.height) / 2));
    this.mSelf.setPosition(x + map.x, y + map.y);
  }
}
