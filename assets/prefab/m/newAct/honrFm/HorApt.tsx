import { Btn, Card, COLOR, DialogPage, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { WellList } from '#prefab/m/sect/com/famParts';
import { HnApIt } from '#s/m/sect/honrFm/v/HnApIt';
import { HorApt } from '#s/m/sect/honrFm/v/HorApt';

const row = view(HnApIt, (self) => (
  <Card name="HnApIt" size={[574, 104]}>
    <Head ref={self.head} side={78} x={-232} y={4} />
    <sprite ref={self.post} x={-232} y={-32} />
    <Text ref={self.nick} role="name" color={COLOR.text} align="left" size={[300, 30]} x={-180} y={18} />
    <Text ref={self.figures} role="caption" fontSize={20} align="left" size={[320, 28]} x={-180} y={-18} />
    <Btn name="btnGive" node={self.btnAppoint} form="s" text="授命" onTap={self.appoint} x={208} />
    <Text node={self.appointed} role="name" text="已授命" x={208} />
  </Card>
));

export default view(HorApt, (self) => (
  <DialogPage
    name="HorApt"
    size={[650, 660]}
    over={<Text node={self.noDtTip} role="heading" color={COLOR.caption} text="暂无可授命的成员" active={false} />}
  >
    <WellList ref={self.list} render={self.renderRow} item={row} size={[590, 570]} />
  </DialogPage>
));
