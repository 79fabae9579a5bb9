import { Card, COLOR, Column, DialogPage, Rich, Text, VirtualList, view } from '#kit';
import { GamAuLog } from '#s/m/set/v/hosting/GamAuLog';

const entry = (
  <Card size={[566, 108]}>
    <sprite src="i/com/fn/time" size={[48, 48]} x={-244} />
    <Rich name="fndLog" align="left" width={474} x={-208} />
  </Card>
);

export default view(GamAuLog, (self) => (
  <DialogPage name="GamAuLog" size={[650, 900]}>
    <VirtualList
      ref={self.sv}
      render={self.renderEntry}
      item={entry}
      size={[590, 816]}
      inset={10}
      gap={4}
      ground={<Card deep />}
    >
      <Column name="noDataTip" node={self.noDataTip} active={false}>
        <sprite src="i/com/fn/task" />
        <Text role="heading" color={COLOR.caption} text="暂无托管记录" />
      </Column>
    </VirtualList>
  </DialogPage>
));
