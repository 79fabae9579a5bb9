/*
 * Lays out a full page: a picture with the realm's names, progress and rewards on top, three stats
 * under it, and a task list that is marked to grow. The markup fixes places, handlers and starting
 * visibility, while changing values reach the screen through the refs and nodes held by self. Each
 * list entry is a view of its own, bound to RealIt, so a row's taps go to the row's script and not
 * to the page.
 */
import { ArrowBtn, art, Bar, BigPage, Btn, Card, Heading, Picture, Row, Text, VirtualList, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { CultivationBadge } from '#s/m/xiuXan/ids';
import { RealIt } from '#s/m/xiuXan/v/realm/RealIt';
import { RealmU } from '#s/m/xiuXan/v/realm/RealmU';
import { Band, Emblem, Entry, Hover, Offer, Stat, Wheel } from '../parts';

/**
 * The claim button and the go button share x 246, so they cover each other and the row's script
 * has to decide which one shows. The bar is 190 wide around x -131, which puts its left end at
 * -131 - 95 = -226, in line with the title above it; change the width and the x together.
 */
const taskRow = view(RealIt, (self) => (
  <Card name="RealIt" height={96}>
    <sprite ref={self.s_TType} x={-274} />
    <Text ref={self.l_TTitle} role="name" align="left" x={-226} y={21} />
    <Bar ref={self.p_Num} size={[190, 22]} x={-131} y={-19} label={{ ref: self.l_proNum }} />
    <sprite src="i/m/bag/itIcon/106300_h" x={2} y={-19} />
    <Text ref={self.l_JYNum} role="number" align="left" x={22} y={-19} />
    <sprite ref={self.s_prize} x={96} y={-19} />
    <Text ref={self.l_PNum} role="number" align="left" x={116} y={-19} />
    <Offer name="BtnGain" node={self.btn_LQ} x={246} onTap={self.claim} />
    <Btn name="BtnGo" node={self.btn_QW} form="s" tone="jade" text="前往" x={246} onTap={self.go} />
  </Card>
));

/**
 * The left arrow starts inactive, so the page opens with only the way to the next realm on offer.
 * The indexes of n_SXAdd follow the order attack, defence, life, and must move with the Stat they
 * belong to. The empty-list text sits inside the list and starts hidden.
 */
export default view(RealmU, (self) => (
  <BigPage name="RealmU" gap={8} grows="list">
    <Picture src="i/m/xiuXan/realm/top" height={520}>
      <sprite src={art('glow')} size={[480, 480]} color="#1c5a8c" y={40} />
      <Wheel y={40} scale={0.72} />
      <Hover node={self.r_ani} y={-82} />
      <Power ref={self.n_FV} y={224} scale={0.85} />
      <Text ref={self.l_DJ} role="title" fontSize={34} x={-250} y={222} />
      <Text ref={self.l_DJName} role="title" fontSize={38} x={-250} y={178} />
      <Emblem icon={self.n_JN} x={-250} y={106} onTap={self.openOrder} />
      <Entry
        name="btn_JJPize"
        src="i/m/xiuXan/realm/orderPrize"
        text="境界奖励"
        x={262}
        y={196}
        onTap={self.openPrizes}
      >
        <Dot id={CultivationBadge.Realm_OrderPrize} x={28} y={38} />
      </Entry>
      <Entry
        name="btn_day"
        src="i/m/xiuXan/realm/dayPrize"
        text="每日俸禄"
        label={self.l_day}
        x={262}
        y={92}
        onTap={self.claimDayPrize}
      >
        <Dot id={CultivationBadge.Realm_DayPrize} x={28} y={38} />
      </Entry>
      <ArrowBtn name="btn_L" node={self.btn_L} to="left" x={-220} y={-30} active={false} onTap={self.showCurrent} />
      <ArrowBtn name="btn_R" node={self.btn_R} to="right" x={220} y={-30} onTap={self.showNext} />
      <Band y={-150}>
        <Text ref={self.l_JJName} role="title" fontSize={32} />
      </Band>
      <Row y={-214} gap={14}>
        <Bar ref={self.p_Num} tone="amber" size={[400, 28]} label={{ ref: self.l_proNum }} />
        <Offer name="btn_TP" node={self.btn_TP} form="m" width={176} text="突破" />
      </Row>
      <sprite name="n_YMJ" node={self.n_YMJ} src="i/m/xiuXan/full" x={250} y={-130} active={false} />
    </Picture>
    <node name="n_desc" node={self.n_desc} size={[652, 28]}>
      <Text ref={self.l_desc} fontSize={21} size={[640, 28]} />
    </node>
    <Row>
      <Stat text="攻击" value={self.l_GJ} gain={self.l_GJZJ} arrow={self.n_SXAdd[0]} />
      <Stat text="防御" value={self.l_FY} gain={self.l_FYZJ} arrow={self.n_SXAdd[1]} />
      <Stat text="生命" value={self.l_SM} gain={self.l_SMZJ} arrow={self.n_SXAdd[2]} />
    </Row>
    <Heading text="修行任务" />
    <VirtualList ref={self.Scr_list} render={self.renderTask} item={taskRow} size={[652, 350]} gap={6}>
      <Text name="n_no" node={self.n_no} role="heading" text="暂无任务" active={false} />
    </VirtualList>
  </BigPage>
));
