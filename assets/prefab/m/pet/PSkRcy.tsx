import { art, Btn, Card, DialogPage, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { PSkRcy } from '#s/m/pet/v/skills/PSkRcy';
import { SkRyIt } from '#s/m/pet/v/skills/SkRyIt';
import { Returns } from './com/figures';

const copy = view(SkRyIt, (self) =>
  tappable(
    <node name="SkRyIt" size={[136, 132]}>
      <ItemCell ref={self.SkilNd} y={14} />
      <sprite src={art('check-box')} x={36} y={48} />
      <sprite name="CheckMark" node={self.CheckMark} src={art('check-mark')} x={36} y={48} />
      <Text name="name" ref={self.LbName} role="name" fontSize={20} size={[134, 28]} y={-50} />
    </node>,
    { onTap: self.onTap },
  ),
);

export default view(PSkRcy, (self) => (
  <DialogPage name="PSkRcy" size={[650, 808]}>
    <VirtualList
      ref={self.list}
      render={self.render}
      item={copy}
      lanes={4}
      gap={4}
      padding={8}
      inset={8}
      ground={<Card deep />}
      size={[590, 490]}
    >
      <Text name="empty" node={self.empty} role="heading" text="背包里没有秘籍" />
    </VirtualList>
    <Returns node={self.returns} width={590} text="回收可得">
      <Text name="nothing" node={self.nothing} role="caption" fontSize={22} text="请勾选要回收的秘籍" y={-18} />
    </Returns>
    <Btn name="confirm" text="回收" form="l" node={self.recycleButton} onTap={self.recycle} />
  </DialogPage>
));
