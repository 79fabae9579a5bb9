/*
 * Lays out the controls over the relic battle: a folding list at the left, the holder of the place
 * at the right, a timed tip, and buttons at the bottom. The list, the boss ownership and the fight
 * controls are shared with other battle screens, and RFBat reaches them through its refs. Tab
 * changes go to upTogUi, and the rows are filled through onListVRender.
 */
import { COLOR, Plate, Row, Tabs, Text, VirtualList, view } from '#kit';
import { ENTRY_SIZE, FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { CONTROLS_Y, Controls } from '#prefab/m/boss/com/controls';
import row from '#prefab/m/com/HmRnIt';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { RFBat } from '#s/m/kuaFu/rlcFgt/v/RFBat';

/**
 * Fold and unfold both call flipList, which has to swap nde_LF and nde_LUF; the latter is bound to
 * the button named btn_LUF. In the 436 high panel the list spans y -211 to 155, which keeps it
 * under the tabs at 186. The bottom row is anchored at its left end, so it grows to the right from
 * x -352. The shared controls leave out inspire, cure and enemies.
 */
export default view(RFBat, (self) => (
  <node name="RFBat">
    <Ownership ref={self.BosBlgInst} />
    <Edge side="topLeft">
      <Plate name="nde_LF" node={self.nde_LF} solid size={[256, 436]} x={-228} y={-30}>
        <Tabs texts={['敌人', '伤害']} chosen={1} tabWidth={94} gap={4} x={-22} y={186} onChange={self.upTogUi} />
        <FoldButton name="btn_LF" x={104} y={186} onTap={self.flipList} />
        <VirtualList
          ref={self.svCnt}
          render={self.onListVRender}
          item={row}
          size={[ENTRY_SIZE[0], 366]}
          gap={3}
          y={-28}
        />
      </Plate>
      <UnfoldButton name="btn_LUF" node={self.nde_LUF} x={-330} y={97} title={{ text: '战况' }} onTap={self.flipList} />
    </Edge>
    <Edge side="topRight">
      <Plate solid size={[200, 76]} x={256} y={244}>
        <Text role="title" fontSize={24} text="占领仙宗" y={16} />
        <Text name="lbl_hld" ref={self.lbl_hld} role="light" color={COLOR.gold} size={[184, 28]} y={-16} />
      </Plate>
    </Edge>
    <Plate name="nde_tip" node={self.nde_tip} solid size={[300, 48]} y={-296} active={false}>
      <Text ref={self.lbl_tipTime} role="light" fontSize={24} color={COLOR.gold} />
    </Plate>
    <Edge side="bottomLeft">
      <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={14}>
        <Medallion name="btn_wthR" icon="rank" text="积分排行" onTap={self.showScores} />
        <Medallion name="btn_Quest" icon="horn" text="求援" onTap={self.callHelp} />
        <Medallion name="btn_del" node={self.btn_del} icon="task" text="委托" onTap={self.showCommissions} />
      </Row>
    </Edge>
    <Controls ref={self.controls} without={['inspire', 'cure', 'enemies']} />
  </node>
));
