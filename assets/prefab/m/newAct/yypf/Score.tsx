import { Btn, Column, Field, Paper, Picture, Row, Stars, Text, TitlePlate, Veil, view } from '#kit';
import { Score } from '#s/m/newAct/yypf/v/Score';

export default view(Score, (self) => (
  <node name="Score">
    <Veil />
    <Paper name="panel" size={[600, 560]}>
      <Column name="question" node={self.question} gap={18} size={[540, 480]} y={-10} justify="center">
        <Picture src="i/m/newAct/yypf/banner" size={[540, 190]} />
        <Stars lit={5} scale={1.5} />
        <Text ref={self.title} text="道友，仙途可还顺心？" size={[520, 40]} fontSize={25} />
        <Btn name="rate" form="l" text="马上评分" onTap={self.rate} />
        <Row gap={40}>
          <Btn name="write" tone="jade" text="我要反馈" onTap={self.write} />
          <Btn name="later" tone="paper" text="以后再说" onTap={self.later} />
        </Row>
      </Column>
      <Column name="form" node={self.form} gap={24} size={[540, 480]} y={-10} justify="center" active={false}>
        <Text text="请写下您的建议，我们会认真倾听" size={[520, 40]} />
        <Field
          name="text"
          ref={self.text}
          placeholder="最多200字"
          size={[520, 240]}
          box={{ multiline: true, maxLength: 200 }}
        />
        <Row gap={60}>
          <Btn name="cancel" tone="paper" text="取消" onTap={self.goBack} />
          <Btn name="send" text="提交" onTap={self.send} />
        </Row>
      </Column>
      <TitlePlate text="仙友之声" y={285} />
    </Paper>
  </node>
));
