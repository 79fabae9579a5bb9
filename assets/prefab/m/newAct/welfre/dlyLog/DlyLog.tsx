import {
  art,
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  Cell,
  COLOR,
  Picture,
  Plate,
  Ribbon,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DLRwd } from '#s/m/newAct/welfre/v/DLRwd';
import { DlyLog } from '#s/m/newAct/welfre/v/DlyLog';
import { LogRIt } from '#s/m/newAct/welfre/v/LogRIt';
import { SignedCount } from '../parts';

const day = view(LogRIt, (self) => (
  <node name="LogRIt" size={[122, 140]}>
    {tappable(
      <Card name="btnNd" size={[122, 140]}>
        <Text ref={self.dayLb} role="name" fontSize={20} color={COLOR.text} y={50} />
        <ItemCell ref={self.itemNd} side={88} y={-14} />
        <sprite node={self.maskNd} src={art('white')} color={COLOR.veil} opacity={120} size={[84, 84]} y={-14} />
        <node node={self.aniNd} scale={0.9} y={-14} />
        <sprite name="gain" node={self.gainNd} src={art('check-mark')} scale={1.6} y={-10} />
        <sprite name="SpriteAgain" src="i/m/newAct/welfre/dlyLog/com/img_again" y={-6} />
        <Plate solid name="tag" size={[112, 36]} scale={0.85} y={20}>
          <sprite name="buQian" ref={self.buQian} />
        </Plate>
      </Card>,
      { onTap: self.btnSign },
    )}
  </node>
));

const reward = view(DLRwd, (self) =>
  tappable(
    <node name="DLRwd" size={[92, 116]}>
      <Cell quality={5} side={78} y={14} />
      <node node={self.amiNd} scale={1.2} y={14} />
      <sprite ref={self.itemNd} size={[64, 64]} y={14} />
      <sprite node={self.gainNd} src={art('check-mark')} scale={1.4} y={16} />
      <Badge node={self.redNd} x={34} y={48} />
      <Text ref={self.descLb} role="heading" fontSize={24} y={-42} />
    </node>,
    { onTap: self.press },
  ),
);

export default view(DlyLog, (self) => (
  <BigPage name="DlyLog" grows="days" gap={10}>
    <Picture src="i/m/newAct/banner/sign-in" size={[BIG.width, 220]} />
    <Card deep name="total" size={[BIG.width, 134]}>
      <SignedCount count={self.signed} x={-258} />
      <VirtualList
        name="rewards"
        ref={self.rewards}
        render={self.renderReward}
        item={reward}
        horizontal
        size={[510, 120]}
        x={60}
      />
    </Card>
    <VirtualList name="days" ref={self.days} render={self.renderDay} item={day} lanes={5} size={[BIG.width, 504]} />
    <Btn name="sign" node={self.signBtn} form="l" label={{ ref: self.signLb }} onTap={self.sign} />
    <Ribbon name="done" node={self.doneBtn} tone="teal" text="今日已签到" size={[370, 76]} active={false} />
    <Text role="caption" text="VIP玩家或当日有充值，可再签一次；点击漏签的日子可补签" />
  </BigPage>
));
