import {
  ArrowBtn,
  art,
  Badge,
  Bar,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Heading,
  Picture,
  Plate,
  Row,
  Text,
  turning,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { Band, Entry } from '#prefab/m/xiuXan/parts';
import { VipBadge } from '#s/m/vip/ids';
import { VipMn } from '#s/m/vip/v/VipMn';
import { privilegeLine } from './com/PgeItm';

export default view(VipMn, (self) => (
  <BigPage name="VipMn" gap={9} grows="picture">
    <Plate solid name="standing" size={[652, 110]}>
      <sprite node={self.vipGround} src="i/m/vip/img_vip" scale={0.56} x={-266} y={6} />
      <sprite node={self.svipGround} src="i/m/vip/img_svip" scale={0.56} x={-266} y={6} />
      <Row gap={2} x={-266} y={-34}>
        <sprite ref={self.ownTier} />
        <Text ref={self.ownLevel} role="count" fontSize={24} color={COLOR.gold} />
      </Row>
      <Row name="moneyLine" node={self.moneyLine} gap={4} x={-30} y={22}>
        <Text role="light" text="再充值" />
        <Text ref={self.money} role="count" fontSize={24} color={COLOR.gold} />
        <Text role="light" text="可升至" />
        <sprite ref={self.nextTier} />
        <Text ref={self.nextLevel} role="count" fontSize={26} color={COLOR.gold} />
      </Row>
      <Text node={self.fullTip} role="light" text="已达最高等级" x={-30} y={22} />
      <Bar ref={self.expBar} tone="amber" size={[350, 26]} x={-30} y={-20} label={{ ref: self.expText }} />
      <Btn name="btnCharge" node={self.btnCharge} tone="jade" width={150} text="充值" x={236} onTap={self.recharge} />
      <Text node={self.btnWait} role="title" fontSize={30} text="敬请期待" x={236} />
    </Plate>
    <Picture ref={self.scenery} height={430}>
      <sprite src={art('glow')} size={[560, 440]} color="#300a20" />
      <sprite src={art('rays')} size={[380, 380]} color={COLOR.gold} y={-10} with={[turning(40)]} />
      <sprite src={art('dais')} y={-124} scale={0.8} />
      <node name="showcase" node={self.showcase} y={-56} scale={1.1} />
      <ArrowBtn name="btnLeft" node={self.btnLeft} to="left" x={-200} y={-20} onTap={self.turnLeft} />
      <ArrowBtn name="btnRight" node={self.btnRight} to="right" x={200} y={-20} onTap={self.turnRight} />
      <node name="sky" height={430} pin={{ top: 0 }}>
        <Row name="title" height={56} gap={4} y={176}>
          <sprite ref={self.tierWord} />
          <Text ref={self.titleLevel} role="title" fontFamily="serif" fontSize={46} />
          <sprite ref={self.tierTitle} />
        </Row>
        <Entry
          name="btnContact"
          node={self.btnContact}
          src="i/m/vip/contact"
          text="超级会员"
          x={-268}
          y={150}
          active={false}
          onTap={self.openContacts}
        />
        <Entry
          name="btnGift"
          node={self.btnGift}
          src="i/m/vip/dayGift"
          text="每日奖励"
          x={268}
          y={150}
          onTap={self.openGift}
        >
          <Dot id={VipBadge.SVip_DayGift} x={28} y={38} />
        </Entry>
        <Entry
          name="btnDiscount"
          node={self.btnDiscount}
          src="i/m/vip/discount"
          text="特惠礼包"
          x={268}
          y={50}
          onTap={self.openDiscounts}
        />
      </node>
      <node name="ground" height={430} pin={{ bottom: 0 }}>
        <Band size={[340, 50]} x={-140} y={-178}>
          <sprite ref={self.prizeName} />
        </Band>
        <Power ref={self.power} x={170} y={-178} scale={0.8} />
      </node>
    </Picture>
    <Card deep height={170}>
      <Column name="privileges" node={self.privileges} gap={3} x={-72}>
        {privilegeLine(484, 36)}
      </Column>
      <Btn name="btnPrivileges" tone="paper" form="s" width={130} text="全部特权" x={248} onTap={self.openPrivileges} />
    </Card>
    <Heading label={{ ref: self.prizeTitle }} />
    <ItemRow node={self.prizes} side={92} gap={44} height={124} />
    <node name="foot" size={[652, 84]}>
      <Btn name="btnGet" node={self.btnGet} form="l" text="领取" onTap={self.claim}>
        <Badge x={104} y={28} />
      </Btn>
      <Btn name="btnGrow" node={self.btnGrow} form="l" text="提升SVIP" onTap={self.recharge} />
      <sprite name="claimed" node={self.claimed} src={art('seal-claimed')} />
      <Text ref={self.stageHint} role="heading" fontSize={30} color="#c0281c" />
    </node>
  </BigPage>
));
