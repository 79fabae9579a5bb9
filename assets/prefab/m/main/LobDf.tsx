import { art, Badge, Btn, Column, Plate, place, pulsing, Row, Text, tappable, turning, use, view } from '#kit';
import { FUNCTION, LobbySlot } from '#s/m/main/functionIds';
import { LobDf } from '#s/m/main/LobDf';
import { LobWidgets } from '#s/m/main/LobWidgets';
import { MenuUI } from '#s/m/main/MenuUI';
import { WayOut } from '#s/m/main/WayOut';
import { Caption, COLUMN, Edge, edge, inSlot, Lock, Medallion, STAGE_Y } from './parts';

const menu = view(MenuUI, (self) => (
  <Column name="MenuUI" anchor={[0.5, 1]} width={88} gap={COLUMN.pitch - 92} x={COLUMN.x} y={500}>
    <Medallion name="bRiCh" node={self.bRiCh} icon="task" text="日常" functionId={FUNCTION.daily} />
    <Medallion
      name="bBoss"
      node={self.bBoss}
      icon="boss"
      text="首领"
      functionId={FUNCTION.bosses}
      with={inSlot(LobbySlot.bosses)}
    />
    <Medallion
      name="bFBen"
      node={self.bFBen}
      icon="secret"
      text="副本"
      functionId={FUNCTION.dungeons}
      with={inSlot(LobbySlot.dungeons)}
    />
    <Medallion
      name="bJinJi"
      node={self.bJinJi}
      icon="arena"
      text="竞技"
      functionId={FUNCTION.arena}
      with={inSlot(LobbySlot.arena)}
    />
    <Medallion
      name="bkFu"
      node={self.bkFu}
      icon="map"
      text="跨服"
      functionId={FUNCTION.crossServer}
      with={inSlot(LobbySlot.crossServer)}
    />
  </Column>
));

const wayOut = view(WayOut, (self) => (
  <node name="WayOut" y={400}>
    <Btn name="leaveMap" node={self.button} tone="red" text="离开" active={false} onTap={self.leave} />
  </node>
));

const widgets = view(LobWidgets, (self) => (
  <node name="widgets">
    <Edge side="bottomLeft">
      <node name="lead" node={self.lead} x={-290} y={-150} />
    </Edge>
    <node name="moreGames" node={self.moreGames} />
  </node>
));

export default view(LobDf, (self) => (
  <node name="LobDf">
    <node name="NodeAct" with={[edge('top')]} />
    <Edge side="topRight">{place(menu, { with: [use(MenuUI, { ref: self.MenuUI })] })}</Edge>
    <Edge side="top">{wayOut}</Edge>
    <node name="NodeR3" with={[edge('bottomRight')]} />
    <node name="MainTask" with={[edge('bottomLeft')]} />
    <Edge side="bottom">
      <node name="stageGlow" y={STAGE_Y + 28}>
        <sprite
          name="noGka"
          node={self.noGka}
          src={art('glow')}
          color="#ffce50"
          size={[230, 230]}
          opacity={150}
          with={[pulsing()]}
        />
        <sprite
          name="fgtAni"
          node={self.fgtAni}
          src={art('rays')}
          color="#ffd877"
          size={[280, 280]}
          active={false}
          with={[turning(12)]}
        />
      </node>
      {tappable(
        <node name="btnGKa" node={self.btnGKa} size={[196, 180]} y={STAGE_Y} with={inSlot(LobbySlot.stage)}>
          <sprite src="i/m/main/stage" y={20} />
          <sprite src="i/m/main/stage-plate" y={-48}>
            <Caption
              name="gkTxt"
              ref={self.gkTxt}
              text="闯关"
              fontSize={22}
              outline={['#4a0d0a', 2]}
              size={[160, 34]}
            />
          </sprite>
          <Badge alert name="btnGKaTips" node={self.btnGKaTips} x={52} y={62} active={false} />
        </node>,
        { onTap: self.onStageTap },
      )}
      <Medallion
        name="btnAtF"
        node={self.btnAtF}
        icon="auto"
        x={182}
        y={STAGE_Y - 16}
        with={inSlot(LobbySlot.autoStage)}
        onTap={self.onAutoTap}
      >
        <node name="autoT" node={self.autoT} active={false} />
        <Caption name="noAuto" node={self.noAuto} text="自动" y={-42} />
        <Caption name="autoLb" ref={self.autoLb} color="#6cf08a" fontSize={19} y={-42} active={false} />
        <Lock name="autoLock" node={self.autoLock} x={-27} y={24} />
      </Medallion>
    </Edge>
    <node name="easyBtns" y={-190} with={[edge('bottom')]} />
    <Edge side="topLeft">
      {/* Side by side: below them stand the activities' rankings. */}
      <Row name="guests" anchor={[0, 1]} gap={4} x={-COLUMN.x - 44} y={188}>
        <Medallion name="BtnQiYuan" node={self.btnQY} icon="ally" active={false} onTap={self.addQY}>
          <sprite name="iconName" y={-42} />
        </Medallion>
        <Medallion name="HJTeam" node={self.HJTeam} icon="friends" text="队伍" active={false} onTap={self.openParty}>
          <Plate size={[52, 28]} x={34} y={26} />
          <Text name="LabelNum" ref={self.partyCount} role="count" fontSize={17} x={34} y={26} />
        </Medallion>
        <Medallion name="btn_xi" node={self.btn_xi} icon="welfare" text="红包" active={false} onTap={self.openRedBag} />
      </Row>
    </Edge>
    {widgets}
    <node name="NodeChat" />
    <node name="NodeR2" />
    <node name="bosRveTop" node={self.bosRveTop} />
  </node>
));
