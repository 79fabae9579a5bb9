import { Card, COLOR, DialogPage, MultList, Text, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { FndLog } from '#s/m/newAct/com/v/log/FndLog';

export default view(FndLog, (self) => (
  <DialogPage
    name="FndRcd"
    size={[650, 900]}
    over={<LinkText name="line" node={self.line} align="left" width={544} x={-272} active={false} />}
  >
    <Card deep size={[590, 812]}>
      <MultList ref={self.sv} render={self.renderLine} size={[570, 788]} gap={14} padding={6} active={false} />
      <node name="noDataTip" node={self.noDataTip} active={false}>
        <sprite src="i/m/newAct/com/empty-log" y={60} />
        <Text ref={self.noConTxt} role="heading" color={COLOR.caption} y={-40} />
      </node>
    </Card>
  </DialogPage>
));
