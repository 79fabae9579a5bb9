/*
 * Shows a dialog for choosing a core: a two-lane list, the skill of a core below it and one button
 * to act on it. Each cell is bound to CreItm, while the skill text and the button belong to
 * CreSel.
 */
import { art, Badge, Btn, Card, DialogPage, Rich, Text, VirtualList, view } from '#kit';
import { CreItm } from '#s/m/yanJia/v/CreItm';
import { CreSel } from '#s/m/yanJia/v/CreSel';

/**
 * The frame n_Sel has the size of the whole card, so the two sizes must change together. It comes
 * after the worn tag and is drawn over it.
 */
const cell = view(CreItm, (self) => (
  <Card name="CreItm" size={[280, 204]}>
    <node node={self.n_Ani} x={-58} y={4} scale={0.8} />
    <Text ref={self.lab_Name} role="name" x={72} y={54} />
    <Text ref={self.lab_Lv} role="number" x={72} y={20} />
    <sprite ref={self.n_state} x={72} y={-42} scale={0.8} />
    <sprite name="worn" node={self.n_wear} src={art('tag')} size={[70, 28]} x={-96} y={80}>
      <Text role="count" fontSize={17} text="装配中" />
    </sprite>
    <sprite name="sel" node={self.n_Sel} src={art('cell-chosen')} size={[280, 204]} />
    <Badge node={self.n_Red} x={126} y={88} active={false} />
  </Card>
));

/**
 * Two cells of 280 take 560 of the 590 width, so wider cells would not fit in two lanes. The
 * button gets no text here and depends on the script for it.
 */
export default view(
  CreSel,
  (self) => (
    <DialogPage size={[650, 765]}>
      <VirtualList
        ref={self.list}
        render={self.renderCore}
        item={cell}
        lanes={2}
        size={[590, 440]}
        inset={8}
        ground={<Card deep />}
      />
      <Card size={[590, 124]}>
        <Text ref={self.Skill_name} role="name" y={36} />
        <Rich ref={self.Skill_desc} fontSize={20} width={550} y={-16} />
      </Card>
      <Btn name="btn_wear" node={self.btn_wear} form="l" onTap={self.onWear} />
    </DialogPage>
  ),
  { title: '装配核心' },
);
