import { art, Btn, Card, Column, DialogPage, Heading, Picture, RoundBtn, Row, Text, tappable, view } from '#kit';
import { HSaJBP } from '#s/m/hero/v/saint/HSaJBP';

export default view(HSaJBP, (self) => (
  <DialogPage name="HSaJBP" size={[660, 886]} gap={10}>
    <Picture src="i/m/hero/saint/hall" size={[600, 420]}>
      <Row name="topList" node={self.topList} gap={4}>
        <node size={[190, 400]}>
          <sprite name="spr" y={70} scale={0.9} />
          <sprite name="name" y={-56} />
          {tappable(
            <sprite name="icon" src={art('cell-5')} size={[92, 92]} y={-140}>
              <sprite name="s" size={[78, 78]} />
              <sprite name="state" src={art('lock')} size={[32, 32]} x={28} y={-28} />
            </sprite>,
          )}
        </node>
      </Row>
      <RoundBtn kind="help" name="helpBtn" x={266} y={176} onTap={self.onHelp} />
    </Picture>
    <Heading text="神器成就" />
    <Column name="botList" node={self.botList} size={[600, 324]} gap={6}>
      <Card name="item" size={[600, 104]}>
        <Text name="name" role="heading" fontSize={30} align="left" x={-278} y={20} />
        <Text name="desc" fontSize={21} align="left" x={-278} y={-20} />
        <node name="state" x={216}>
          <Btn name="go" form="s" tone="jade" text="前往" y={-14}>
            <Text name="num" role="number" y={40} />
          </Btn>
          <sprite src="i/com/b/img_yijihuo" scale={0.8} />
        </node>
      </Card>
    </Column>
  </DialogPage>
));
