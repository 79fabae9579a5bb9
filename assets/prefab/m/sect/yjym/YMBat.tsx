/*
 * Lays out the controls over a battle map that runs in three stages. Each stage has a node of its
 * own under the top edge, and ranking, cooldown and the buttons at the foot lie outside them and
 * so don't depend on the stage. No stage is set inactive here, so the component has to show the
 * right one. Three panels can fold, and each has one handler for both directions, which has to
 * swap the panel with its button.
 */
import type { NodeProps } from '#engine/markup';
import { art, Bar, Btn, COLOR, Column, Line, Plate, Row, Text, tappable, VirtualList, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { YMBat } from '#s/m/sect/yjym/v/bar/YMBat';
import king from './com/YWItem';

/**
 * Shared by the buttons at both lower corners to keep them on one line.
 */
const FOOT_Y = -540;
/**
 * Indices into rankName and rankValue. Four rows of 34 with gaps of 8 take 160 of the column's
 * 168, so a fifth wouldn't fit.
 */
const PLACES = [0, 1, 2, 3];
/**
 * Drawn twice, so keyIcons and keyNum need six entries: 0 to 2 for the first stage and 3 to 5 for
 * the third. The silver key is therefore index 1 in the one and 4 in the other, and a new kind of
 * key would shift the second half. The first stage shows just icon and number, the third the name
 * too.
 */
const KEYS = ['金钥匙', '银钥匙', '铜钥匙'];

/**
 * An empty holder for the sign that an automatic mode is on. The spread comes last, so a caller
 * may override these defaults; both uses pass just a node and so start hidden.
 */
const Running = (props: NodeProps) => <node name="running" y={6} active={false} {...props} />;

/**
 * Several parts are given the same place and have to take turns. The buttons for automatic battle
 * and for opening chests both stand at x 206 on the foot line. The chests panel of the third stage
 * and the ranking panel both have x -228 and an upper edge at y 185, 83 + 102 and 60 + 125, and
 * their unfold buttons are both at (-330, 100). In the second stage the buff, the countdown and,
 * further down, the cooldown plate start inactive and wait for the component.
 */
export default view(YMBat, (self) => (
  <node name="YMBat">
    <Edge side="top">
      <node name="stage1Node" node={self.stage1Node}>
        <Plate solid size={[400, 56]} y={392}>
          <Text ref={self.stageTime} role="title" fontSize={23} color={COLOR.gold} align="right" x={16} />
          <Text ref={self.stageName} role="title" fontSize={23} align="left" x={24} />
        </Plate>
        <Plate name="barPanel" node={self.barPanel} size={[400, 84]} y={318}>
          <Text role="light" text="降妖奖励" align="left" x={-186} y={20} />
          <Text ref={self.labBossNum} role="count" color={COLOR.gold} align="left" x={-92} y={20} />
          <Text role="light" text="采集奖励" align="left" x={10} y={20} />
          <Text ref={self.labCaiJNum} role="count" color={COLOR.gold} align="left" x={104} y={20} />
          {KEYS.map((_, at) => (
            <node name={`key${at}`} x={130 * (at - 1)} y={-20}>
              <sprite ref={self.keyIcons[at]} size={[32, 32]} x={-40} />
              <Text ref={self.keyNum[at]} role="count" color={COLOR.gold} align="left" x={-18} />
            </node>
          ))}
        </Plate>
      </node>
      <node name="stage2Node" node={self.stage2Node}>
        <Plate name="anger" size={[400, 46]} y={338}>
          <Text ref={self.lab_ywChongs} role="light" align="left" x={-188} />
          <Bar
            ref={self.progressBar}
            tone="red"
            size={[190, 24]}
            x={90}
            label={{ ref: self.lab_progress, fontSize: 17 }}
          />
        </Plate>
        {tappable(
          <Plate name="buffnode" node={self.buffnode} solid size={[64, 64]} x={240} y={366} active={false}>
            <sprite src="i/m/sklIcn/sklIcn/13" size={[54, 54]} />
            <Text ref={self.buffAddLab} role="count" x={18} y={-18} />
          </Plate>,
          { onTap: self.showBuff },
        )}
        <Plate name="bossTimeNode" node={self.bossTimeNode} solid size={[320, 52]} y={282} active={false}>
          <Text ref={self.bossTime} role="title" fontSize={24} color={COLOR.gold} />
        </Plate>
        <Plate name="kings" node={self.right_node1} solid size={[148, 476]} x={282} y={17}>
          <Text role="title" fontSize={25} text="妖王" y={208} />
          <FoldButton x={-52} y={208} scaleX={-0.8} scaleY={0.8} onTap={self.flipRight} />
          <VirtualList ref={self.Scr_list} render={self.renderKing} item={king} size={[134, 422]} y={-22} gap={2} />
        </Plate>
        <UnfoldButton node={self.right_node2} x={332} y={160} title={{ text: '妖王' }} onTap={self.flipRight} />
      </node>
      <node name="stage3Node" node={self.stage3Node}>
        <Plate solid size={[400, 56]} y={392}>
          <Text role="title" fontSize={23} text="夺宝剩余" align="right" x={-20} />
          <Text ref={self.labTime3} role="title" fontSize={23} color={COLOR.gold} align="left" x={-8} />
        </Plate>
        <Plate name="chests" node={self.openNodeL3} solid size={[256, 204]} x={-228} y={83}>
          <Text ref={self.openTmName_3} role="title" fontSize={23} y={75} x={-16} />
          <FoldButton x={102} y={75} onTap={self.flipChests} />
          <Line width={236} y={53} />
          {KEYS.map((text, at) => (
            <node name={`key${at}`} y={25 - 42 * at}>
              <sprite ref={self.keyIcons[at + KEYS.length]} size={[32, 32]} x={-94} />
              <Text role="light" text={text} align="left" x={-70} />
              <Text ref={self.keyNum[at + KEYS.length]} role="count" color={COLOR.gold} align="right" x={110} />
            </node>
          ))}
        </Plate>
        <UnfoldButton
          node={self.closeNodeL3}
          x={-330}
          y={100}
          title={{ ref: self.closeTmName_3, fontSize: 18, lineHeight: 20 }}
          onTap={self.flipChests}
        />
      </node>
    </Edge>
    <Edge side="topLeft">
      <Plate name="ranking" node={self.left_node1} solid size={[256, 250]} x={-228} y={60}>
        <Text ref={self.myCampName} role="title" fontSize={23} y={98} x={-16} />
        <FoldButton x={102} y={98} onTap={self.flipLeft} />
        <Line width={236} y={76} />
        <Column size={[236, 168]} y={-20} gap={8}>
          {PLACES.map((place) => (
            <node size={[236, 34]}>
              <sprite src={art('white')} size={[236, 34]} opacity={16} />
              <Text ref={self.rankName[place]} role="light" align="left" x={-110} />
              <Text ref={self.rankValue[place]} role="count" fontSize={18} align="right" x={110} />
            </node>
          ))}
        </Column>
      </Plate>
      <UnfoldButton
        node={self.left_node2}
        x={-330}
        y={100}
        title={{ ref: self.outmyCampName, fontSize: 18, lineHeight: 20 }}
        onTap={self.flipLeft}
      />
    </Edge>
    <Plate name="cdNode" node={self.cdNode} solid size={[320, 60]} y={-250} active={false}>
      <Text role="light" text="挑战冷却" x={-96} />
      <Text ref={self.lab_cdTime} role="count" color={COLOR.gold} x={-14} />
      <Btn name="btn_clearCD" form="s" text="清除" width={96} x={98} onTap={self.testClearCD} />
    </Plate>
    <Edge side="bottomLeft">
      <Row anchor={[0, 0.5]} x={-352} y={FOOT_Y} gap={8}>
        <Medallion name="BtnHelp" icon="search" text="玩法" onTap={self.showRules} />
        <Medallion name="btn_pmh" icon="auction" text="拍卖行" onTap={self.openAuction} />
      </Row>
    </Edge>
    <Edge side="bottomRight">
      <Medallion
        name="NodeBattle"
        node={self.btnAutoBat}
        icon="auto"
        text="自动战斗"
        x={206}
        y={FOOT_Y}
        onTap={self.switchFight}
      >
        <Running node={self.atFgt2} />
      </Medallion>
      {tappable(
        <node name="autOpen" node={self.autOpen} size={[88, 92]} x={206} y={FOOT_Y}>
          <sprite src="i/m/ctyWar/boxes" size={[74, 74]} />
          <Text role="count" text="自动开箱" y={-42} />
          <Running node={self.atFind2} />
        </node>,
        { onTap: self.switchChests },
      )}
      <Medallion name="BtnExit" icon="leave" text="离开" x={308} y={FOOT_Y} onTap={self.backoutMap} />
    </Edge>
  </node>
));
