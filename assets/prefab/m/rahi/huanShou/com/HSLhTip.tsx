import { Btn, Card, Check, DialogPage, place, Rich, Row, Text, view } from '#kit';
import { HSLhTip } from '#s/m/rahi/huanshou/v/com/HSLhTip';

export default view(HSLhTip, (self) => (
  <DialogPage name="HSLhTip" size={[650, 618]} gap={18}>
    <Row height={120} gap={20}>
      <sprite src="i/m/rahi/huanShou/btn_refine" size={[104, 104]} />
      <Rich ref={self.rTips} align="left" width={440} />
    </Row>
    <Card deep size={[590, 170]}>
      {[0, 1, 2].map((at) =>
        place(
          <Check
            name={String(at + 1)}
            text="幻兽"
            x={(at - 1) * 186}
            y={22}
            ref={self.toggles[at]}
            onChange={self.onToggle}
          />,
          {
            children: <Text name="count" role="number" y={-52} />,
          },
        ),
      )}
    </Card>
    <Check name="topGrade" text="包含刚出生的极品幻兽" ref={self.topGrade} onChange={self.count} />
    <Row gap={60}>
      <Btn name="bCancel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="bSubmit" text="炼化" onTap={self.onSubmit} />
    </Row>
  </DialogPage>
));
