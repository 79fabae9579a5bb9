/*
 * Lays out a page with two tabs over one picture, a scrolling strip of tokens, an attribute block
 * and a bottom panel. Both tab views exist from the start, and a tab change only calls
 * self.changeView, so the component does the switching through the nodes bound here. At first the
 * levels view is on and the grades view off, and of the four bottom panels the feed alone is not
 * switched off, which together make up the state of the first tab.
 */
import {
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  pulsing,
  RoundBtn,
  Row,
  Scroll,
  Tabs,
  Text,
  tappable,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { FEED_SIZE, Feed, Red, TopMark, Treasure } from '#prefab/m/marry/com/pieces';
import { MToken } from '#s/m/marry/v/token/MToken';
import Token from './com/MTknIt';
import Skill from './com/MTSkIt';

/**
 * The feed and the three cards gearUp, notActive and topGrade take FEED_SIZE, so showing one in
 * place of another takes the same room. In the grades view the array order fixes the indexes: x
 * -180 gives side 0 and fills T2_Ani[0], T2_UName[0], T2_Gname[0] and T2_Gear[0], and x 180 fills
 * the entries at 1. The unlit text and the total button sit almost on one spot, so they overlap if
 * both are active. TopMark is inactive by default, hence the explicit active inside topGrade,
 * where the card alone controls visibility.
 */
export default view(MToken, (self) => (
  <BigPage name="MToken" grows="picture" gap={10}>
    <Tabs node={self.togCon} texts={['升级', '升阶']} tabWidth={200} onChange={self.changeView}></Tabs>
    <Picture src="i/com/vista/heaven" size={[BIG.width, 496]}>
      <node name="levels" node={self.T_Node1}>
        <Treasure node={self.T1_Ani} y={0} />
        <sprite name="name" ref={self.S_TName} y={186} />
        <Plate solid size={[110, 36]} y={-140}>
          <Text name="level" ref={self.T1_Lv} role="light" />
        </Plate>
      </node>
      <node name="grades" node={self.T_Node2} active={false}>
        {[-180, 180].map((x, side) => (
          <node name={`side${side}`} x={x}>
            <Treasure node={self.T2_Ani[side]} y={56} scale={0.66} />
            <Plate solid size={[220, 36]} y={160}>
              <Text name="nick" ref={self.T2_UName[side]} role="light" size={[200, 28]} />
            </Plate>
            <Plate solid size={[170, 36]} y={-44}>
              <Text name="token" ref={self.T2_Gname[side]} role="light" x={-26} />
              <Text name="gear" ref={self.T2_Gear[side]} role="light" color={COLOR.gold} x={44} />
            </Plate>
          </node>
        ))}
        {tappable(
          <node name="buff" node={self.T2_Buff} size={[112, 140]} y={44}>
            <sprite src="i/m/marry/heart" size={[80, 80]} y={26} with={[pulsing()]} />
            <Plate solid size={[136, 68]} y={-44} />
            <Text name="name" ref={self.T2_Name} role="title" fontSize={28} y={-30} />
            <Text name="level" ref={self.T2_Lv} role="count" y={-58} />
            <Red x={40} y={58} />
          </node>,
          { onTap: self.showBuff },
        )}
        <Row name="skills" node={self.T2_Skill} gap={24} y={-122}>
          {Skill}
        </Row>
      </node>
      <Power ref={self.n_FV} pin={{ bottom: 14 }} />
      <Text
        name="unlit"
        node={self.addFv}
        role="light"
        outline={[COLOR.ink, 2.4]}
        text="尚未激活"
        x={-254}
        pin={{ bottom: 28 }}
      />
      <Btn
        name="total"
        node={self.bt_ZAtrr}
        form="s"
        tone="paper"
        text="总属性"
        x={-250}
        pin={{ bottom: 17 }}
        onTap={self.showTotal}
      />
      <RoundBtn kind="help" name="bt_Help" x={286} pin={{ top: 6 }} onTap={self.help} />
    </Picture>
    <Scroll
      name="strip"
      ref={self.Scr_Tokens}
      content={self.n_Tokens}
      horizontal
      size={[BIG.width, 124]}
      ground={<Card deep />}
      inset={6}
      gap={12}
      padding={16}
    >
      {Token}
    </Scroll>
    <Attrs ref={self.n_Atrr} />
    <Feed ref={self.feed} auto="自动升级" saveFlag="Token" />
    <Card name="gearUp" node={self.n_ActorUp} size={FEED_SIZE} active={false}>
      <Cost ref={self.gearCost} y={48} />
      <Btn
        name="bt_ACorUp"
        node={self.bt_ACorUp}
        form="l"
        text="激活"
        label={{ ref: self.l_Lable }}
        y={-34}
        onTap={self.gearUp}
      >
        <Red x={106} y={28} />
      </Btn>
    </Card>
    <Card name="notActive" node={self.n_noAct} size={FEED_SIZE} active={false}>
      <Text text="激活信物后方可升阶" y={48} />
      <Btn name="bt_GoAct" form="l" tone="jade" text="前往激活" y={-34} onTap={self.goActivate} />
    </Card>
    <Card name="topGrade" node={self.n_YMJ} size={FEED_SIZE} active={false}>
      <TopMark text="已满阶" active />
    </Card>
  </BigPage>
));
