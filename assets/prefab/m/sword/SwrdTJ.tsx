import { Card, DialogPage, VirtualList, view } from '#kit';
import GuideRow from '#prefab/m/role/swordH/com/SwrdTJI';
import { SwrdTJ } from '#s/m/swordH/v/SwrdTJ';

export default view(
  SwrdTJ,
  (self) => (
    <DialogPage size={[650, 900]}>
      <VirtualList
        ref={self.list}
        render={self.renderGroup}
        item={GuideRow}
        size={[590, 810]}
        inset={10}
        ground={<Card deep />}
      />
    </DialogPage>
  ),
  { title: '剑魂总览' },
);
