import { art, COLOR, Column, Line, Plate, Rich, Text, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { CONTROLS_Y, Controls } from '#prefab/m/boss/com/controls';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { PtBsCl } from '#s/m/boss/pstBos/v/PtBsCl';

export default view(PtBsCl, (self) => (
  <node name="PtBsCl">
    <Ownership ref={self.BosBlgInst} />
    <Edge side="topLeft">
      <Plate name="nde_rightUF" node={self.nde_rightUF} solid size={[256, 292]} x={-228} y={40}>
        <Text role="title" text="讨伐队伍" fontSize={27} y={118} />
        <FoldButton name="btn_rightUF" x={102} y={118} onTap={self.flip} />
        <Line width={236} y={94} />
        <Column name="nde_rCnt" y={-24} gap={4}>
          {[0, 1, 2].map((at) => (
            <node name={`slot${at}`} node={self.slots[at]} size={[240, 72]}>
              <sprite src={art('white')} size={[240, 72]} opacity={16} />
              <sprite name="head" size={[56, 56]} x={-82} />
              <sprite name="frame" size={[96, 96]} scale={0.69} x={-82} />
              <Text name="LabelBat" role="light" fontSize={19} align="left" size={[156, 28]} x={-42} />
            </node>
          ))}
        </Column>
        <sprite name="fighting" node={self.fighting} src="i/m/boss/fighting" x={-98} y={140} active={false} />
      </Plate>
      <UnfoldButton
        name="btn_rightF"
        node={self.nde_rightF}
        x={-330}
        y={98}
        title={{ text: '讨伐队伍' }}
        onTap={self.flip}
      />
    </Edge>
    <Edge side="bottomLeft">
      <Medallion
        name="teamUpBtn"
        node={self.teamUpBtn}
        icon="pet"
        text="阵容"
        x={-308}
        y={CONTROLS_Y}
        onTap={self.showLineUp}
      />
      <Medallion
        name="BT_ZH"
        node={self.BT_ZH}
        icon="horn"
        text="召唤助战"
        x={-200}
        y={CONTROLS_Y}
        active={false}
        onTap={self.callHelp}
      >
        <node name="NodeAni" />
        <Plate name="nde_callTip" node={self.nde_callTip} solid size={[250, 40]} y={76}>
          <Text role="light" text="召唤两位道友，合力讨伐" fontSize={20} color={COLOR.gold} />
        </Plate>
      </Medallion>
    </Edge>
    <Controls ref={self.controls} without={['inspire', 'cure', 'revive', 'enemies']} />
    <node name="nde_TipP" node={self.nde_TipP} y={-200} />
    <Plate name="nde_plyTip" node={self.nde_plyTip} solid size={[560, 44]} active={false}>
      <Rich name="RichTip" role="light" />
    </Plate>
  </node>
));
