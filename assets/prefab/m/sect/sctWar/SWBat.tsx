/*
 * Lays out the overlay shown during a sect war battle. Panels are grouped under screen edges, so
 * their coordinates belong to the edge they hang from. Score rows, the enemy list and the war
 * controls come from the city war's shared parts and bind themselves through the `self` passed to
 * them. Panels fold and unfold through flip handlers on the controller, and several nodes start
 * inactive until the battle calls for them.
 */
import type { NodeProps } from '#engine/markup';
import { art, COLOR, Line, Plate, place, Row, Text, tappable, use, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { CONTROLS_Y } from '#prefab/m/boss/com/controls';
import miniMap from '#prefab/m/com/MiniMap';
import head from '#prefab/m/ctyWar/com/CwPHed';
import { Enemies, ScoreRows, Scores, WarControls } from '#prefab/m/ctyWar/warParts';
import { Caption, Edge, Medallion } from '#prefab/m/main/parts';
import carousel from '#prefab/m/newCht/Carsel';
import { MiniMap } from '#s/m/com/v/MiniMap';
import { CwPHed } from '#s/m/ctyWar/v/war/CwPHed';
import { Carsel } from '#s/m/newCht/v/marquee/Carsel';
import { SWBat } from '#s/m/sect/sctWar/v/bar/SWBat';

/**
 * The trailing slash matters, since `Mode` joins the icon name directly: `near` becomes
 * `i/m/sect/sctWar/near`.
 */
const ART = 'i/m/sect/sctWar/';

/** A button of a mode, which wears a mark while that is on. */
const Mode = ({ icon, text, children, ...props }: NodeProps & { icon: string; text: string }) =>
  tappable(
    <node size={[88, 92]} {...props}>
      <sprite name="icon" src={ART + icon} size={[74, 74]} />
      <sprite name="tog" src="i/m/boss/bar/on" x={26} y={30} active={false} />
      <Caption text={text} y={-42} />
      {children}
    </node>,
  );

/**
 * Despite its name, `rightBtn` belongs to the statue panel on the left: 0 unfolds it, 1 folds it
 * and 2 is the panel itself, with `titles[0]` for the folded label and `titles[1]` for the open
 * heading. The enemies' fold button stands outside its plate, so hiding the plate leaves the
 * button to bring it back. `autoBtnLi` follows the row's order, and index 1 starts hidden. Tapping
 * the auto-clear box calls `askToClearAlways` without touching the tick, which the controller
 * shows through `checkmark`.
 */
export default view(SWBat, (self) => (
  <node name="SWBat">
    <Edge side="top">
      <Plate name="DecNode" node={self.DecNode} solid size={[430, 130]} y={356}>
        <Text ref={self.DecTips} role="title" fontSize={21} align="left" size={[270, 28]} x={-198} y={40} />
        <Clock ref={self.timerDw} prefix="剩余 " color={COLOR.gold} align="right" x={198} y={40} />
        <Text role="light" text="击败" align="left" x={-198} y={6} />
        <Text name="userWin" ref={self.userWin} role="count" fontSize={22} align="left" x={-146} y={6} />
        <Text role="light" text="积分" align="left" x={-84} y={6} />
        <Text name="userScore" ref={self.userScore} role="count" fontSize={22} align="left" x={-32} y={6} />
        <node name="score" node={self.topScoreAni} x={70} y={6} />
        <Text role="light" text="下一奖励" align="right" x={124} y={6} />
        <Text ref={self.topScoreLab} role="count" color={COLOR.gold} align="right" size={[68, 26]} x={198} y={6} />
        <Text role="light" text="自动奖励" align="left" x={-198} y={-32} />
        <node name="prizeAni" node={self.topPrizeAni} x={78} y={-32} scale={0.6} />
        <Text ref={self.topPrizeLab} role="count" fontSize={19} align="right" size={[110, 26]} x={198} y={-32} />
      </Plate>
      <Row name="buffPan" node={self.buffPan} x={56} y={206} gap={10} active={false}>
        {tappable(<sprite name="buff" size={[52, 52]} />)}
      </Row>
      {place(carousel, { x: -54, y: 2, scale: 0.88, with: [use(Carsel, { ref: self.carousel })] })}
      {place(miniMap, { active: false, y: 40, scale: 0.6, with: [use(MiniMap, { ref: self.miniMap })] })}
    </Edge>
    <Edge side="topLeft">
      <Plate name="leftPan" node={self.leftPan} solid size={[256, 162]} x={-228} y={101}>
        <Text role="title" fontSize={25} text="仙宗积分" y={58} />
        <FoldButton x={102} y={58} onTap={self.flipLeft} />
        <Line width={236} y={38} />
        <Scores self={self} y={34} />
      </Plate>
      <UnfoldButton node={self.leftOpBtn} x={-330} y={94} title={{ text: '仙宗积分' }} onTap={self.flipLeft} />
      <UnfoldButton
        node={self.rightBtn[0]}
        active
        x={-330}
        y={-100}
        title={{ ref: self.titles[0], fontSize: 17, lineHeight: 18 }}
        onTap={self.flipRight}
      />
      <Plate name="statue" node={self.rightBtn[2]} solid size={[256, 244]} x={-228} y={-106}>
        <Text ref={self.titles[1]} role="title" fontSize={21} size={[190, 28]} x={-20} y={100} />
        <FoldButton node={self.rightBtn[1]} x={102} y={100} onTap={self.flipRight} />
        <Line width={236} y={80} />
        <ScoreRows name="DXScoreLi" node={self.DXScoreLi} y={76} />
        <Text role="light" fontSize={19} text="我的伤害" align="left" x={-114} y={-52} />
        <Text ref={self.myFiVal} role="count" color={COLOR.gold} align="right" x={114} y={-52} />
        <Text
          ref={self.warrDesc}
          role="light"
          fontSize={17}
          lineHeight={21}
          align="left"
          width={232}
          x={-114}
          y={-92}
        />
      </Plate>
    </Edge>
    <Edge side="topRight">
      <Plate name="enemies" node={self.enemyPan} solid size={[146, 440]} x={284} y={66}>
        <Text ref={self.sctName} role="title" fontSize={20} size={[134, 26]} y={198} />
        {place(head, { name: 'warriorHead', y: 130, with: [use(CwPHed, { ref: self.warriorHead })] })}
        <Line width={126} y={74} />
        <Enemies self={self} size={[126, 282]} y={-72} />
      </Plate>
      <FoldButton name="foldEnemies" x={188} y={254} scaleX={-1} onTap={self.flipEnemies} />
    </Edge>
    <Edge side="bottomRight">
      <Medallion name="temBag" node={self.temBag} icon="bag" text="背包" x={308} y={-300} onTap={self.openTemBag} />
      <Medallion name="miniMapBtn" icon="map" text="地图" x={206} y={-300} onTap={self.flipMap} />
    </Edge>
    <Edge side="bottomLeft">
      <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={4}>
        <Mode name="autoDX" node={self.autoBtnLi[0]} icon="statue" text="战争雕像">
          <sprite name="yifang" src="i/m/ctyWar/own" x={-22} y={30} active={false} />
          <sprite name="difang" src="i/m/ctyWar/enemy" x={-22} y={30} active={false} />
        </Mode>
        <Mode name="autoSS" node={self.autoBtnLi[1]} icon="img_gongjishenshou" text="攻破敌阵" active={false} />
        <Mode name="autoNear" node={self.autoBtnLi[2]} icon="near" text="附近敌人" />
        <Mode name="autoCollect" node={self.autoBtnLi[3]} icon="ore" text="采集" />
        <Mode name="autoMons" node={self.autoBtnLi[4]} icon="monsters" text="守卫" />
      </Row>
    </Edge>
    <WarControls self={self} onLeave={self.askToLeave} cdX={56}>
      {tappable(
        <Plate name="tog" solid size={[170, 44]} y={-58}>
          <sprite src={art('check-box')} size={[32, 32]} x={-58} />
          <sprite
            name="checkmark"
            node={self.checkmark}
            src={art('check-mark')}
            size={[32, 32]}
            x={-58}
            active={false}
          />
          <Text role="light" text="自动清除" x={20} />
        </Plate>,
        { onTap: self.askToClearAlways },
      )}
    </WarControls>
    <node name="prizes" node={self.prizeEffPan} />
  </node>
));
