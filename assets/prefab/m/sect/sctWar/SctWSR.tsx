/*
 * Lays out a dialog with three score rankings, one for each tab, above a strip with the player's
 * own place and score. The tabs report to onToggle; the lists lie on one spot and none is hidden
 * here, so the component behind self has to pick the one to show. It also raises the notice for an
 * empty list and the claim button, which both start inactive.
 */
import { Btn, DialogPage, Strip, Tabs, Text, VirtualList, view } from '#kit';
import row from '#prefab/m/ctyWar/com/CWDRIt';
import { Dot } from '#prefab/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SctWSR } from '#s/m/sect/sctWar/v/SctWSR';

/**
 * The keys are the printed headings, so two alike would collapse into one.
 */
const COLUMNS = { 排名: -242, 玩家: -104, 积分: 36, 奖励: 182 };
/**
 * In tab order: the index gives x = 180 * (at - 1) + 78, so -102, 78 and 258, and the 180 has to
 * follow tabWidth.
 */
const BADGES = [RId.Sect_SWGetPrize1, RId.Sect_SWGetPrize2, RId.Sect_SWGetPrize3];
/**
 * The assertion keeps this a pair; a bare array would widen to number[].
 */
const AREA = [580, 520] as [number, number];

export default view(SctWSR, (self) => (
  <DialogPage name="SctWSR" size={[640, 852]} gap={8}>
    <node name="kinds" size={[560, 76]}>
      <Tabs texts={['外城', '内城', '仙都']} tabWidth={180} onChange={self.onToggle} />
      {BADGES.map((id, at) => (
        <Dot id={id} x={180 * (at - 1) + 78} y={26} />
      ))}
    </node>
    <Strip size={[576, 40]}>
      {Object.entries(COLUMNS).map(([text, x]) => (
        <Text text={text} x={x} />
      ))}
    </Strip>
    <node name="lists" size={AREA}>
      <VirtualList name="list1" ref={self.lists[0]} render={self.renderFirst} item={row} size={AREA} gap={4} />
      <VirtualList name="list2" ref={self.lists[1]} render={self.renderSecond} item={row} size={AREA} gap={4} />
      <VirtualList name="list3" ref={self.lists[2]} render={self.renderThird} item={row} size={AREA} gap={4} />
      <Text node={self.empty} role="heading" text="争夺尚未开始，虚位以待" active={false} />
    </node>
    <Strip size={[576, 64]}>
      <Text text="我的排名：" align="right" x={-170} />
      <Text name="myRank" ref={self.myRank} role="number" align="left" x={-166} />
      <Text text="我的积分：" align="right" x={60} />
      <Text name="myScore" ref={self.myScore} role="number" align="left" x={64} />
      <Btn name="claim" node={self.claimBtn} form="s" text="领取" x={220} active={false} onTap={self.claim} />
    </Strip>
  </DialogPage>
));
