import { Btn, Card, Column, Heading, Plate, Rich, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Banner, CloseHint, Hanging, Rays, Rewards, Sheet, TapVeil, TITLE_Y } from '#prefab/com/batRst/parts';
import { Reward1 } from '#s/com/v/Reward1';

export default view(Reward1, (self) => (
  <node name="Reward1">
    <TapVeil onTap={self.dismiss} />
    <node name="panel" node={self.panel} y={-80}>
      <Rays />
      <Hanging>
        <Sheet>
          <Plate solid size={[590, 44]} active={false}>
            <Rich name="subtitle" ref={self.subtitle} role="light" />
            <Btn
              name="exchange"
              node={self.exchange}
              form="s"
              tone="jade"
              text="去兑换"
              width={104}
              x={232}
              active={false}
              onTap={self.goToExchange}
            />
          </Plate>
          <Scroll name="rewards" node={self.well} size={[590, 160]} padding={14} ground={<Card deep />}>
            <ItemRow node={self.cells} wrap width={560} side={96} gap={16} />
          </Scroll>
          <Column name="finds" node={self.finds} active={false}>
            <Heading text="意外收获" />
            <Rewards node={self.findCells} />
          </Column>
          <node name="nodXun" node={self.nodXun} size={[590, 136]} active={false} />
          <Btn name="bConf" node={self.bConf} text="确定" onTap={self.dismiss} />
        </Sheet>
        <CloseHint text="点击空白处关闭" />
      </Hanging>
      <Banner text="恭喜获得" y={TITLE_Y} />
    </node>
  </node>
));
