/*
 * Lays out the family arena's main page and binds it to the FamCpt controller. The markup decides
 * nothing itself: taps go to handlers on `self`, and the controller reaches texts, the bar and the
 * toggles through the refs set here. The reward markers under the fight bar are separate FmCtRd
 * views, each handed to the page through `self.places`, so the page can drive them by index.
 */
import {
  art,
  Badge,
  Bar,
  BigPage,
  Btn,
  Card,
  Check,
  COLOR,
  Picture,
  Plate,
  place,
  RoundBtn,
  Row,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { ARENA_RULES, FamCptBadge } from '#s/m/sect/famCpt/ids';
import { FamCpt } from '#s/m/sect/famCpt/v/FamCpt';
import { FmCtRd } from '#s/m/sect/famCpt/v/FmCtRd';
import { IconBtn } from '../com/famParts';

/**
 * Item cell, claimed seal and claim frame all lie at y 30 and cover one another, so which of them
 * is visible tells the reward's state. The tap handler belongs to the frame, not to the whole
 * marker; a tap beside the 86-unit frame claims nothing.
 */
const prize = view(FmCtRd, (self) => (
  <node name="FmCtRd">
    <ItemCell ref={self.cell} side={80} y={30} />
    <Text ref={self.label} role="name" fontSize={20} y={-54} />
    <sprite node={self.claimed} src={art('seal-claimed')} scale={0.7} y={30} />
    {tappable(
      <sprite name="claim" node={self.claimArea} src={art('cell-chosen')} size={[86, 86]} y={30}>
        <Badge x={36} y={36} />
      </sprite>,
      { onTap: self.claim },
    )}
  </node>
));

/**
 * Reward positions are tied to the bar's geometry. The bar is 568 wide and centred at x -10, so it
 * runs from -294 to 274; quarters of 142 end at -152, -10, 132 and 274, the four x values in the
 * list. Moving or resizing the bar means recomputing them, and `places[0]` must stay the leftmost
 * marker.
 */
export default view(FamCpt, (self) => (
  <BigPage name="FamCpt" grows="picture">
    <Picture src="i/m/sect/fam/top_arena" size={[652, 640]}>
      <node pin={{ top: 0 }}>
        <Help name="BtnHelp" msgId={ARENA_RULES} x={-286} y={-42} />
        <Text role="title" fontSize={50} text="家族竞技场" y={-50} />
        <Plate solid size={[380, 36]} y={-104}>
          <Text ref={self.hours} role="light" fontSize={20} />
        </Plate>
        <IconBtn name="BtnReward" src="i/m/sect/box" text="排名奖励" onTap={self.openRanking} x={266} y={-68} />
        <IconBtn
          name="BtnShop"
          node={self.BtnShop}
          src="i/m/sect/way_shop"
          text="竞技商店"
          onTap={self.openShop}
          x={266}
          y={-180}
        />
      </node>
      <sprite src={art('dais')} y={-150} />
      <IconBtn name="BtnCicle" src="i/m/sect/zh_fam_3" text="我的家族" onTap={self.openFamily} scale={1.7} y={-40} />
      <Plate solid size={[260, 46]} pin={{ bottom: 22 }}>
        <Text ref={self.score} role="title" fontFamily="serif" fontSize={26} />
      </Plate>
    </Picture>
    <Card deep size={[652, 164]}>
      <Text role="caption" fontSize={20} text="今日已战" x={-268} y={34} />
      <Text ref={self.foughtText} role="number" fontSize={28} x={-268} y={2} />
      <Bar ref={self.fought} tone="amber" size={[568, 16]} x={-10} y={-28} />
      {[-152, -10, 132, 274].map((x, at) => place(prize, { x, with: [use(FmCtRd, { ref: self.places[at] })] }))}
    </Card>
    <Row height={56} gap={4}>
      <Text text="挑战次数：" />
      <Text ref={self.times} role="number" />
      <RoundBtn name="BtnAdd" kind="plus" onTap={self.buy} />
      <Check name="togMatch" ref={self.togMatch} text="自动匹配" onChange={self.switchAuto} />
      <Check name="togQuick" ref={self.togQuick} text="快速战斗" onChange={self.switchQuick} />
    </Row>
    <node size={[652, 100]}>
      <Btn name="BtnTeam" tone="jade" text="我的队伍" onTap={self.openTeam} x={-140} y={10}>
        <Dot id={FamCptBadge.FamCpt_Team} x={78} y={24} />
      </Btn>
      <Btn name="BtnMatch" form="l" text="开始匹配" onTap={self.match} x={110} y={10}>
        <Dot id={FamCptBadge.FamCpt_Match} x={104} y={28} />
      </Btn>
      <Text ref={self.leftT} color={COLOR.green} fontSize={20} x={110} y={-42} />
    </node>
  </BigPage>
));
