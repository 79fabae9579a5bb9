import type { NodeProps } from '#engine/markup';
import { art, COLOR, Line, Plate, Row, type Tappable, Text, tappable, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { CONTROLS_Y } from '#prefab/m/boss/com/controls';
import { Caption, Edge, Medallion } from '#prefab/m/main/parts';
import { CWBat } from '#s/m/ctyWar/v/bar/CWBat';
import { Enemies, Scores, WarControls } from './warParts';

const ART = 'i/m/ctyWar/';

const Arrow = () => <sprite name="tips" src={art('arrow-down')} y={90} scale={1.3} active={false} />;

const Target = ({ icon, ...props }: NodeProps & Tappable & { icon: string; text: string }) => (
  <Medallion {...props}>
    <sprite src={ART + icon} size={[74, 74]} zIndex={-1} />
    <Arrow />
  </Medallion>
);

export default view(CWBat, (self) => (
  <node name="CWBat">
    <Edge side="top">
      <Plate name="DecNode" node={self.DecNode} solid size={[430, 96]} y={372}>
        <Text name="MapName" role="title" fontSize={30} align="left" x={-198} y={21} />
        <Text role="light" text="归属:" align="right" x={84} y={21} />
        <Text name="MapBelong" role="light" color={COLOR.gold} align="left" size={[112, 28]} x={90} y={21} />
        <Text ref={self.DecTips} role="light" align="left" x={-198} y={-21} />
        <Clock ref={self.timerDw} prefix="剩余 " color={COLOR.gold} align="right" x={198} y={-21} />
      </Plate>
    </Edge>
    <Edge side="topLeft">
      <Plate name="leftPan" node={self.leftPan} solid size={[256, 280]} x={-228} y={50}>
        <Text role="title" fontSize={27} text="家族积分" y={112} />
        <FoldButton node={self.leftBtn} x={102} y={112} onTap={self.flipLeft} />
        <Line width={236} y={88} />
        <Scores self={self} y={82} />
        <Line width={236} y={-96} />
        <Text ref={self.myScore} role="light" color={COLOR.gold} size={[232, 28]} y={-117} />
      </Plate>
      <UnfoldButton node={self.leftOpBtn} x={-330} y={102} title={{ text: '家族积分' }} onTap={self.flipLeft} />
    </Edge>
    <Edge side="topRight">
      <Plate name="rightPan" node={self.rightPan} solid size={[146, 440]} x={284} y={60}>
        <Text role="title" fontSize={25} text="附近敌人" y={194} />
        <Enemies self={self} size={[126, 382]} y={-20} />
      </Plate>
      <FoldButton name="rightBtn" node={self.rightBtn} x={188} y={254} scaleX={-1} onTap={self.flipRight} />
      <FoldButton name="rightOpBtn" node={self.rightOpBtn} x={188} y={254} active={false} onTap={self.flipRight} />
    </Edge>
    <Edge side="bottomRight">
      <Row name="CrystalPNode" node={self.CrystalPNode} anchor={[1, 0.5]} x={346} y={-310} gap={22}>
        {tappable(
          <sprite name="crystal" src={`${ART}img_shuijing1`} size={[74, 74]} active={false}>
            <sprite name="own" src={`${ART}own`} x={-22} y={30} />
            <sprite name="enemy" src={`${ART}enemy`} x={-22} y={30} />
            <Caption text="水晶" y={-40} />
            <Arrow />
          </sprite>,
        )}
      </Row>
    </Edge>
    <Edge side="bottomLeft">
      <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={6}>
        <Target name="BusniessBtn" node={self.BusniessBtn} icon="merchant" text="商人" onTap={self.goToMerchant} />
        <Target name="MonsterBtn" node={self.MonsterBtn} icon="monsters" text="守卫" />
        <Target name="BoxesBtn" node={self.BoxesBtn} icon="boxes" text="宝箱" />
        <Target name="herbalBtn" node={self.herbalBtn} icon="herbs" text="灵草" />
      </Row>
    </Edge>
    <WarControls self={self} onLeave={self.askToLeave} />
  </node>
));
