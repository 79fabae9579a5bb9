import { Card, DialogPage, Row, Text, view } from '#kit';
import { TCAuto } from '#s/m/arena/topCpt/v/TCAuto';

export default view(TCAuto, (self) => (
  <DialogPage name="TCAuto" size={[650, 440]} buttons gap={18}>
    <Card deep size={[590, 180]}>
      <sprite src="i/m/arena/entrust" size={[96, 96]} x={-220} />
      <Text
        align="left"
        width={420}
        x={-146}
        text="托管后，系统将自动为您报名，并代您参加本周的预选赛与淘汰赛，奖励照常发放。托管不可取消。"
      />
    </Card>
    <Row>
      <Text text="托管消耗：" />
      <sprite ref={self.icon} size={[34, 34]} />
      <Text ref={self.cost} role="number" />
    </Row>
  </DialogPage>
));
