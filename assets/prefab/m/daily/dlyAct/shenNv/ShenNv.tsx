/*
 * Lays out the escort page and hands its nodes, labels and taps to the ShenNv component. Walkers
 * belong in the masked field, and the SNItm prefab for them is passed to the component as
 * `walker`. Below the picture come five cards to choose among, then a strip with the prize, the
 * blessing and the records button. The foot holds three alternatives in one place: the choosing
 * row, the running escort with its countdown, and the collect button. The last two start inactive,
 * so the page opens on choosing until the component switches them.
 */
import { Mask } from '#engine';
import { art, Btn, Card, Picture, Plate, prefab, Rich, Row, Text, use, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Countdown, Help } from '#prefab/com/widgets';
import { ShenNv } from '#s/m/daily/v/escort/ShenNv';
import { SubPage } from '../../parts';

/**
 * The mask sits on `window`, inset by 6 on each side, so walkers are clipped before they reach the
 * picture's edge. `sky` comes after it and therefore draws above the walkers. It keeps its own
 * height of 560 and is pinned to the top, so labels at y 250 stay 280 - 250 = 30 below the top
 * edge even when the picture grows. Inside a card, `chosen`, `figure` and `name` have no binding
 * of their own; just the card node goes to `self.cards`, so treat those names as part of the
 * contract with the component.
 */
export default view(
  ShenNv,
  (self) => (
    <node name="ShenNv">
      <SubPage grows="picture">
        <Picture src="i/m/daily/dlyAct/shenNv/field" height={560}>
          <node name="window" pin={{ left: 6, right: 6, top: 6, bottom: 6 }} with={[use(Mask)]}>
            <node name="field" node={self.field} y={10} scale={0.9} />
          </node>
          <node name="sky" height={560} pin={{ top: 0 }}>
            <Plate size={[180, 36]} x={-224} y={250}>
              <Text ref={self.escortsLeft} role="light" />
            </Plate>
            <Plate size={[180, 36]} x={-38} y={250}>
              <Text ref={self.interceptionsLeft} role="light" />
            </Plate>
            <Text node={self.double} role="title" fontSize={30} text="双倍奖励" x={160} y={250} />
            <Help msgId={105_500} x={290} y={246} />
          </node>
          <Plate size={[300, 32]} pin={{ bottom: 10 }}>
            <Text role="light" fontSize={18} text="点击其他玩家的神女可以拦截" />
          </Plate>
        </Picture>
        <Row gap={6}>
          {[0, 1, 2, 3, 4].map((index) => (
            <Card name={`card${index}`} node={self.cards[index]} size={[125, 170]}>
              <node name="chosen">
                <sprite src={art('glow')} color="#ffc040" size={[150, 170]} y={10} />
                <sprite src={art('cell-chosen')} size={[125, 170]} />
              </node>
              <node name="figure" y={-44} scale={0.78} />
              <Rich name="name" fontSize={20} y={-62} />
            </Card>
          ))}
        </Row>
        <Card deep height={96}>
          <ItemRow node={self.prize} side={76} gap={8} anchor={[0, 0.5]} x={-312} />
          <sprite ref={self.blessing} size={[56, 56]} x={-20} />
          <Btn name="bless" tone="jade" form="s" text="祈福" x={90} onTap={self.openBlessings} />
          <Btn name="records" tone="paper" form="s" width={146} text="被截记录" x={238} onTap={self.openRecords} />
        </Card>
        <node name="foot" size={[652, 80]}>
          <Row node={self.choosing} gap={12}>
            <Btn
              name="refresh"
              node={self.btnRefresh}
              tone="jade"
              form="l"
              width={190}
              text="刷新"
              sub=""
              label={{ fontSize: 28 }}
              onTap={self.refresh}
            />
            <Btn name="begin" form="l" text="开始护送" onTap={self.begin} />
            <Btn
              name="best"
              node={self.btnBest}
              tone="jade"
              form="l"
              width={190}
              text="召唤"
              sub=""
              label={{ fontSize: 28 }}
              onTap={self.callBest}
            />
          </Row>
          <node node={self.underWay} active={false}>
            <Countdown ref={self.timeLeft} fontSize={28} prefix="护送中 " timeFm="i:s" endLb="00:00" x={-140} />
            <Btn
              name="finish"
              node={self.btnFinish}
              form="l"
              text="立即完成"
              sub=""
              label={{ fontSize: 28 }}
              x={130}
              onTap={self.finish}
            />
          </node>
          <Btn name="collect" node={self.waiting} form="l" text="领取奖励" onTap={self.openPrize} active={false} />
        </node>
      </SubPage>
    </node>
  ),
  { walker: prefab('p/m/daily/dlyAct/shenNv/com/SNItm') },
);
