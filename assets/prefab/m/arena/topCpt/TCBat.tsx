import { Btn, COLOR, Line, Plate, Row, Text, VirtualList, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Countdown } from '#prefab/com/widgets';
import { CONTROLS_Y, Running } from '#prefab/m/boss/com/controls';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { TCBat } from '#s/m/arena/topCpt/v/scene/TCBat';
import head from './com/TCBHed';

const value = { role: 'count', fontSize: 24, color: COLOR.gold, align: 'right', x: 100 } as const;

export default view(TCBat, (self) => (
  <node name="TCBat">
    <Edge side="topLeft">
      <Plate node={self.panel} solid size={[240, 190]} x={-236} y={92}>
        <Text role="title" fontSize={27} text="巅峰预选赛" x={-18} y={66} />
        <FoldButton name="Btn_Left1" x={94} y={66} onTap={self.foldPanel} />
        <Line width={220} y={42} />
        {['我的积分', '我的排名', '剩余时间'].map((text, at) => (
          <Text role="light" text={text} align="left" x={-102} y={16 - 40 * at} />
        ))}
        <Text ref={self.LabJF} {...value} y={16} />
        <Text ref={self.LabPm} {...value} y={-24} />
        <Countdown ref={self.time_T} {...value} timeFm="i:s" endLb="00:00" y={-64} />
      </Plate>
      <UnfoldButton
        name="Btn_Left2"
        node={self.Btn_Left2}
        x={-330}
        y={98}
        title={{ text: '积分' }}
        onTap={self.foldPanel}
      />
    </Edge>
    <Edge side="topRight">
      <Plate node={self.NearPlay1} solid size={[236, 388]} x={238} y={-8}>
        <Text role="title" fontSize={27} text="附近玩家" x={18} y={165} />
        <FoldButton name="NearTopBt" x={-92} y={165} scaleX={-1} onTap={self.foldNearby} />
        <Line width={216} y={141} />
        <VirtualList ref={self.Cnt} render={self.renderHead} item={head} size={[216, 324]} gap={3} y={-26} />
      </Plate>
      <UnfoldButton
        name="NearPlay2"
        node={self.NearPlay2}
        x={330}
        y={98}
        title={{ text: '附近玩家' }}
        onTap={self.foldNearby}
      />
    </Edge>
    <Edge side="bottomRight">
      <Medallion name="Bt_At" icon="auto" text="自动挑战" onTap={self.switchAuto} x={206} y={CONTROLS_Y}>
        <node node={self.QUSpr} />
        <Running node={self.AutoAnim} />
      </Medallion>
      <Medallion name="Bt_Tui" icon="leave" text="离开" onTap={self.leave} x={308} y={CONTROLS_Y} />
    </Edge>
    <Plate name="revBox" node={self.revBox} solid size={[400, 150]} y={-286} active={false}>
      <Row y={44}>
        <Text ref={self.revT} role="count" fontSize={28} color={COLOR.gold} />
        <Text role="light" fontSize={24} text="后自动复活" />
      </Row>
      <sprite ref={self.reSprite} size={[34, 34]} x={-140} y={-24} />
      <Text ref={self.reCost} role="count" fontSize={24} align="left" x={-116} y={-24} />
      <Btn name="BRev" text="立即复活" onTap={self.revive} x={70} y={-24} />
    </Plate>
  </node>
));
