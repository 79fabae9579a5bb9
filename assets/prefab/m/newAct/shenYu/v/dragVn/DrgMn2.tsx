import { Bar, Btn, Card, COLOR, DialogPage, Picture, Plate, Rich, RoundBtn, Row, Text, view } from '#kit';
import { Stand } from '#prefab/com/skinParts';
import { DrgMn2 } from '#s/m/newAct/shenYu/vein/v/DrgMn2';

export default view(DrgMn2, (self) => (
  <DialogPage name="DrgMn2" size={[650, 931]} gap={12}>
    <Picture src="i/com/vista/abyss" size={[590, 470]}>
      <Stand y={-150} />
      <node name="NodeAni" node={self.NodeAni} y={-144} scale={1.2} />
      <node name="shield" node={self.ShieldNode} y={-44} />
      <Plate solid name="Layout" size={[360, 46]} y={200}>
        <sprite name="sp_camp" ref={self.sp_camp} x={-150} />
        <Text name="Label" ref={self.nameLabel} role="count" color={COLOR.gold} size={[280, 30]} x={16} />
      </Plate>
      <Text name="LabelTime" ref={self.ShieldLabelTime} role="count" color="#e8ccff" align="left" x={-280} y={-204} />
      <RoundBtn kind="help" name="btn_help" x={-260} y={200} onTap={self.showRules} />
      <Btn name="btn_reward" form="s" tone="jade" text="奖励预览" x={222} y={-198} onTap={self.on_reward_clicked} />
    </Picture>
    <Bar name="Bar" ref={self.Bar} tone="red" size={[560, 30]} label={{ ref: self.LabelBar }} />
    <Card size={[590, 176]}>
      <Text name="desc" ref={self.desc} width={550} y={52} />
      <Rich name="richtext" ref={self.rules} role="caption" width={550} y={-26} />
    </Card>
    <Rich name="RichDesc" ref={self.RichDesc} />
    <Row height={80} gap={30}>
      <Btn name="Btn1" tone="jade" text="分享" onTap={self.on_share_clicked} />
      <Btn name="Btn2" form="l" text="挑战" onTap={self.on_fight_clicked} />
    </Row>
  </DialogPage>
));
