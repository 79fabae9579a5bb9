import type { Element, NodeProps, Settings } from '#engine/markup';
import { BIG, Btn, place, SingleList, type SingleListProps, Text, use, VirtualList, view } from '#kit';
import { TemplateList } from '#m/battle/dev/TemplateList';

/** Room for a page, in the middle of a big window's content area. */
export function Holder(props: NodeProps) {
  return <node name="holder" size={[BIG.width, BIG.height]} y={(BIG.top + BIG.bottom) / 2} {...props} />;
}

export function Results({ empty, ...list }: SingleListProps & { item: Element; empty: NodeProps['node'] }) {
  return (
    <node size={[BIG.width, BIG.height]}>
      <SingleList name="Scr_Search" size={[BIG.width, BIG.height]} {...list} />
      <Text name="No_Result" node={empty} role="heading" text="没有搜索结果" />
    </node>
  );
}

export function Templates({ ref, height }: { ref: Settings<TemplateList>['ref']; height: number }) {
  const list = view(TemplateList, (self) => (
    <node name="templates" size={[BIG.width, height]}>
      <VirtualList
        ref={self.list}
        render={self.renderButton}
        item={<Btn tone="jade" width={150} />}
        lanes={4}
        gap={10}
        laneGap={10}
        height={height}
      />
      <Text node={self.empty} role="caption" text="服务器没有提供模板" />
    </node>
  ));
  return place(list, { with: [use(TemplateList, { ref })] });
}
