import { Card, COLOR, DialogPage, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { FstRcd } from '#s/m/sect/beast/v/FstRcd';
import { FstRIt } from '#s/m/sect/beast/v/FstRIt';
import { WellList } from './com/famParts';

const row = view(FstRIt, (self) => (
  <Card name="FstRIt" size={[574, 104]}>
    <Text ref={self.l_levNum} role="heading" x={-226} />
    {tappable(<Head ref={self.n_head} side={78} x={-126} />, { onTap: self.openCard })}
    <Text ref={self.l_name} role="name" color={COLOR.text} align="left" size={[250, 30]} x={-74} y={18} />
    <Text ref={self.l_battle} role="caption" fontSize={20} align="left" x={-74} y={-18} />
    {tappable(<sprite name="spr_box" src="i/m/sect/box" x={228} />, { onTap: self.preview })}
  </Card>
));

export default view(FstRcd, (self) => (
  <DialogPage
    name="FstRcd"
    size={[650, 900]}
    over={<Text node={self.n_noD} role="heading" color={COLOR.caption} text="暂无首通记录" active={false} />}
  >
    <WellList ref={self.Scr_list} render={self.renderRow} item={row} size={[590, 770]} />
    <Text ref={self.l_sTime} role="name" />
  </DialogPage>
));
