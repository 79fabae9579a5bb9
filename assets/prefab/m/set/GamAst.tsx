import { Btn, Card, Column, DialogPage, Heading, Picture, place, Row, Scroll, Strip, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { GamAst } from '#s/m/set/v/hosting/GamAst';
import { GamAstItm } from '#s/m/set/v/hosting/GamAstItm';
import { Tick } from './parts';

const RULES =
  '1.勾选事务后开启托管，守护精灵会依次为你完成。\n2.守护精灵过期后无法托管。\n3.托管期间须保持在线，可随时停止。';

const task = view(GamAstItm, (self) => (
  <Column name="task" width={560} gap={2}>
    <Card size={[560, 72]}>
      <Tick name="box" node={self.box} width={220} x={-156} onTap={self.flip} />
      <Text ref={self.note} role="caption" fontSize={19} align="right" size={[300, 28]} x={260} />
    </Card>
    <Row name="extras" node={self.extras}>
      {[0, 1, 2].map((index) => (
        <Btn name={`choice${index}`} node={self.choices[index]} form="s" tone="paper" text="选项" />
      ))}
      {[0, 1].map((index) => (
        <Tick name={`extra${index}`} node={self.toggles[index]} />
      ))}
    </Row>
  </Column>
));

export default view(GamAst, (self) => (
  <DialogPage
    name="GamAst"
    size={[650, 968]}
    gap={10}
    over={[
      <Heading node={self.headingTemplate} text="事务" line={180} active={false} />,
      place(task, { node: self.taskTemplate, active: false }),
    ]}
  >
    <Picture src="i/m/set/assistant" size={[590, 170]}>
      <Help name="helpBtn" text={RULES} x={-262} y={54} />
    </Picture>
    <Scroll content={self.content} size={[590, 556]} inset={10} gap={6} ground={<Card deep />} />
    <Strip size={[590, 56]}>
      <Text ref={self.timeDw} align="left" x={-278} />
      <Btn name="addTimeBtn" form="s" tone="jade" text="续费" x={226} onTap={self.openTimePan} />
    </Strip>
    <Row gap={50}>
      <Btn name="logBtn" form="l" tone="paper" text="托管记录" onTap={self.openLog} />
      <Btn name="openBtn" node={self.openBtn} form="l" text="开始托管" onTap={self.startHelper} />
      <Btn
        name="closeBtn"
        node={self.closeBtn}
        form="l"
        tone="red"
        text="停止托管"
        active={false}
        onTap={self.stopHelper}
      />
    </Row>
  </DialogPage>
));
