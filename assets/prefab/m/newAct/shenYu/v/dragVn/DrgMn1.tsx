import { Btn, Card, Column, DialogPage, Picture, Plate, Row, Text, view } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { Candidates, Slots } from '#prefab/m/sect/offRwd/parts';
import { DrgMn1 } from '#s/m/newAct/shenYu/vein/v/DrgMn1';
import { Encourage } from './encourage';

export default view(DrgMn1, (self) => (
  <DialogPage name="DrgMn1" size={[650, 1038]} gap={10}>
    <Picture src="i/com/vista/ember" size={[590, 270]}>
      <Stand y={-92} />
      <node name="NodeAni" node={self.NodeAni} y={-86} />
      <Plate solid size={[210, 40]} x={-170} y={104}>
        <Text text="战力" role="light" fontSize={20} align="left" x={-90} />
        <Text name="LabelBattle" ref={self.LabelBattle} role="count" align="right" x={90} />
      </Plate>
      <Btn name="Btn1" form="s" tone="paper" text="重置怪物" x={212} y={-98} onTap={self.on_reset_clicked} />
      <Btn name="btn_reward" form="s" tone="jade" text="奖励预览" x={212} y={98} onTap={self.on_reward_clicked} />
    </Picture>
    <Card size={[590, 124]}>
      <Column name="info" size={[560, 76]} y={16} gap={2} justify="center">
        {[0, 1, 2].map((at) => (
          <node name={`line${at}`} node={self.xiezhan_content[at]} size={[550, 26]}>
            <Text name="Name" ref={self.texts[at]} fontSize={20} align="left" x={-270} />
            <Text name="Count" ref={self.counts[at]} role="number" fontSize={20} align="right" x={270} />
          </node>
        ))}
        <Text name="none" node={self.noCondition} text="没有协战条件，可直接挑战" />
      </Column>
      <Row height={26} y={-44} gap={8}>
        <Text text="今日剩余奖励次数" role="caption" />
        <Text name="label_count" ref={self.label_count} role="number" />
      </Row>
    </Card>
    <Column name="board" node={self.board} gap={4}>
      <Row gap={16}>
        <Btn name="Btn3" form="s" tone="paper" text="清空" onTap={self.clear} />
        <Slots self={self} />
        <Btn name="Btn2" form="s" tone="jade" text="一键上阵" onTap={self.autoChoose} />
      </Row>
      <Candidates self={self} height={250} kinds={self.kinds} />
    </Column>
    <Row height={80} gap={30}>
      <Encourage />
      <Btn name="Btn4" form="l" text="挑战" onTap={self.on_start_clicked} />
    </Row>
  </DialogPage>
));
