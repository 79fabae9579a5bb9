import type { Bindings } from '#engine/markup';
import { art, BIG, BigPage, Btn, Card, COLOR, Picture, RoundBtn, Strip, Text, tappable, VirtualList, view } from '#kit';
import { Claimed } from '#prefab/m/newAct/welfre/parts';
import { Lhb } from '#s/m/pt/v/lhb/Lhb';
import { LhbInf } from '#s/m/pt/v/lhb/LhbInf';
import { LhbItem } from '#s/m/pt/v/lhb/LhbItem';
import { LhbJon } from '#s/m/pt/v/lhb/LhbJon';
import { LhbTsk } from '#s/m/pt/v/lhb/LhbTsk';
import { Balance } from './parts';

const PANEL = [BIG.width, 250] as const;

const role = view(LhbItem, (self) =>
  tappable(
    <Card name="LhbItem" size={[480, 56]}>
      <Text ref={self.label} align="left" size={[400, 32]} x={-222} />
      <sprite node={self.mark} src={art('check-mark')} x={210} />
    </Card>,
    { onTap: self.press },
  ),
);

const task = view(LhbTsk, (self) => (
  <Card name="LhbTsk" size={[BIG.width, 112]}>
    <sprite ref={self.icon} size={[76, 76]} x={-268} />
    <Text ref={self.title} role="heading" align="left" size={[350, 36]} x={-214} y={20} />
    <Text ref={self.desc} align="left" fontSize={21} size={[350, 30]} x={-214} y={-20} />
    <Btn name="go" node={self.goBtn} tone="jade" text="前往" width={140} x={238} onTap={self.go} />
    <Btn name="get" node={self.claimBtn} text="领取" width={140} x={238} onTap={self.claim} />
    <Claimed node={self.taken} scale={0.7} x={238} />
    <Text name="out" node={self.out} role="heading" color={COLOR.red} text="已抢光" x={238} />
    <Text name="notReached" node={self.notReached} role="heading" color={COLOR.caption} text="未达成" x={238} />
  </Card>
));

function joinPage(ref: Bindings<Lhb>['joinPage']) {
  return view(
    LhbJon,
    (self) => (
      <node name="LhbJon" size={PANEL} active={false}>
        {tappable(
          <Card name="selector" size={[500, 58]} y={80}>
            <Text ref={self.areaLb} size={[170, 32]} x={-150} />
            <Text ref={self.nickLb} role="name" size={[240, 32]} x={66} />
            <sprite node={self.arrow} src={art('arrow-down')} x={216} />
          </Card>,
          { onTap: self.toggleList },
        )}
        <Balance money={self.moneyLb} y={8} />
        <Btn name="join" text="参加活动" form="l" y={-72} onTap={self.join} />
        <Card deep name="dropDown" node={self.dropDown} size={[500, 168]} y={-34} active={false}>
          <VirtualList ref={self.roles} render={self.renderRole} item={role} size={[480, 152]} />
        </Card>
      </node>
    ),
    { ref },
  );
}

function accountPage(ref: Bindings<Lhb>['accountPage']) {
  return view(
    LhbInf,
    (self) => (
      <node name="LhbInf" size={PANEL} active={false}>
        <Strip size={[620, 50]} y={86} />
        <Text ref={self.areaLb} size={[150, 32]} x={-226} y={86} />
        <Text ref={self.nickLb} role="name" align="left" size={[300, 32]} x={-140} y={86} />
        <Btn name="change" tone="paper" form="s" text="切换角色" x={244} y={86} onTap={self.changeRole} />
        <Balance money={self.moneyLb} x={-150} y={14} />
        <Text role="caption" fontSize={20} text="剩余时间" x={160} y={30} />
        <Text ref={self.timeLb} role="number" x={160} />
        <Btn name="records" tone="jade" text="提现记录" x={-120} y={-72} onTap={self.showRecords} />
        <Btn name="withdraw" text="提现" x={120} y={-72} onTap={self.withdraw} />
        <RoundBtn kind="help" onTap={self.showRules} x={280} y={-72} />
      </node>
    ),
    { ref },
  );
}

export default view(
  Lhb,
  (self) => (
    <BigPage name="Lhb" grows="list">
      <Picture src="i/m/newAct/banner/cash" size={[BIG.width, 240]} />
      <Card deep name="panel" size={PANEL}>
        {joinPage(self.joinPage)}
        {accountPage(self.accountPage)}
        <Text name="closed" node={self.closed} role="heading" fontSize={40} text="活动已结束" active={false} />
      </Card>
      <VirtualList name="list" ref={self.tasks} render={self.renderTask} item={task} size={[BIG.width, 484]} />
    </BigPage>
  ),
  { BtnStrs: '现金红包' },
);
