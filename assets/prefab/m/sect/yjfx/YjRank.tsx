/*
 * Shows a dialog with a ranking of sects in a list and the player's own sect below it. The own row
 * is a second copy of the list's row prefab, reached through self.item, so a change to that prefab
 * shows in both places.
 */
import { Card, DialogPage, place, Strip, Text, use, VirtualList, view } from '#kit';
import { YjRank } from '#s/m/sect/yjfx/v/YjRank';
import { YjRkIt } from '#s/m/sect/yjfx/v/YjRkIt';
import row from './com/YjRkIt';

/**
 * These have to follow the columns in YjRkIt, such as the score, at 100 there and 106 here.
 */
const COLUMNS = { 名次: -256, 仙宗: -120, 成绩: 106, 奖励: 238 };

/**
 * LabelNo lies over the middle of the own row, so it reads well only while that row's contents are
 * hidden.
 */
export default view(YjRank, (self) => (
  <DialogPage name="YjRank" size={[650, 855]} gap={8}>
    <Text ref={self.labDesc} name="signedUp" role="heading" />
    <Strip size={[588, 40]}>
      {Object.entries(COLUMNS).map(([text, x]) => (
        <Text text={text} x={x} />
      ))}
    </Strip>
    <node name="places" size={[588, 520]}>
      <VirtualList
        ref={self.list}
        render={self.render}
        item={row}
        size={[588, 520]}
        gap={4}
        inset={6}
        ground={<Card deep />}
      />
      <Text node={self.noDataTip} role="heading" text="暂无排名" active={false} />
    </node>
    <Text role="caption" text="我的仙宗" />
    <node name="own" size={[576, 92]}>
      {place(row, { with: [use(YjRkIt, { ref: self.item })] })}
      <Text ref={self.LabelNo} name="LabelNo" role="name" />
    </node>
  </DialogPage>
));
