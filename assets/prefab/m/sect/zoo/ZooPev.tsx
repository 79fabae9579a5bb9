import { BigPage, Btn, Card, Scroll, view } from '#kit';
import { ZooPev } from '#s/m/sect/zoo/v/ZooPev';

export default view(
  ZooPev,
  (self) => (
    <BigPage name="ZooPev" grows="list">
      <Scroll
        name="list"
        ref={self.scroll}
        content={self.content}
        size={[652, 910]}
        gap={4}
        inset={10}
        ground={<Card deep />}
      />
      <Btn name="toBottom" form="s" tone="jade" width={160} text="查看底部" onTap={self.toBottom} />
    </BigPage>
  ),
  { BtnStrs: '灵兽产出,掉落产出', dontChangeTitleByBtn: true },
);
