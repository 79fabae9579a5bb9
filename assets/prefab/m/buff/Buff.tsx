import type { NodeProps } from '#engine/markup';
import { Card, DialogPage, Heading, prefab, Scroll, Text, view } from '#kit';
import { Buff } from '#s/m/skill/v/buff/Buff';

function Buffs({ list, none, text }: { list: NodeProps['node']; none: NodeProps['node']; text: string }) {
  return (
    <>
      <Heading text={text} line={180} />
      <node size={[590, 328]}>
        <Scroll content={list} size={[590, 328]} inset={8} gap={6} ground={<Card deep />} />
        <node name="none" node={none}>
          <sprite src="i/com/fn/skill" y={30} opacity={110} />
          <Text role="caption" fontSize={22} text={`暂无${text}`} y={-40} />
        </node>
      </node>
    </>
  );
}

export default view(
  Buff,
  (self) => (
    <DialogPage size={[650, 851]} gap={10}>
      <Buffs list={self.lsit1} none={self.noBuf1} text="限时增益" />
      <Buffs list={self.lsit2} none={self.noBuf2} text="永久增益" />
    </DialogPage>
  ),
  { row: prefab('p/m/skill/buff/com/BufItm') },
);
