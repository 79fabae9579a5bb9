import { art, Badge, Bar, Btn, Card, Plate, Text, TitlePlate, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { COLUMN, Edge, Medallion, STAGE_Y } from '#prefab/m/main/parts';
import { TreSce } from '#s/m/fuBen/treasu/v/scene/TreSce';

const ROW_Y = STAGE_Y + 64;
const PRIZES_Y = 350;

export default view(TreSce, (self) => (
  <node name="TreSce">
    <Edge side="top">
      <Plate solid size={[590, 100]} x={52} y={PRIZES_Y}>
        <Text role="title" fontSize={28} text="收获" x={-250} />
        <Text node={self.noPrizes} role="light" text="挖到的宝物会收在这里" x={30} />
        <VirtualList
          ref={self.list}
          render={self.renderPrize}
          item={<ItemCell side={76} />}
          horizontal
          size={[484, 84]}
          x={40}
        />
      </Plate>
      <node name="togpos" node={self.togpos} x={-108} y={PRIZES_Y} />
      {tappable(
        <TitlePlate name="scenes" label={{ ref: self.sceneName }} size={[320, 62]} y={444}>
          <node node={self.arrow} x={128}>
            <sprite src={art('arrow')} angle={-90} scale={0.6} />
          </node>
        </TitlePlate>,
        { onTap: self.togglePanel },
      )}
      <Card node={self.scenePanel} size={[320, 168]} y={326} active={false}>
        {[0, 1].map((at) => (
          <Btn name={`other${at}`} node={self.sceneButtons[at]} tone="jade" width={284} y={38 - 76 * at} />
        ))}
      </Card>
    </Edge>
    <node name="effect" node={self.effect} y={40} />
    <node name="found" node={self.prizeNode} y={40} />
    <ItemCell node={self.flyingCell} side={76} active={false} />
    <Edge side="bottom">
      <Plate node={self.progressGroup} solid size={[400, 52]} y={ROW_Y + 110} active={false}>
        <Text role="light" text="挖宝中" x={-150} />
        <Bar ref={self.bar} tone="amber" size={[284, 24]} x={40} label={{ ref: self.percent }} />
      </Plate>
      <ItemCell ref={self.spade} side={84} x={-220} y={ROW_Y} />
      <Card size={[112, 38]} x={-220} y={ROW_Y - 68}>
        <Text ref={self.have} role="number" align="right" x={12} />
        <Text ref={self.need} role="number" align="left" x={12} />
      </Card>
      <Btn name="dig" text="挖宝" form="l" y={ROW_Y} onTap={self.dig}>
        <Badge name="img_hongdian" node={self.digDot} x={106} y={28} />
      </Btn>
      {tappable(
        <Plate name="auto" solid size={[184, 50]} y={ROW_Y - 72}>
          <sprite src={art('check-box')} x={-56} />
          <sprite node={self.autoMark} src={art('check-mark')} x={-56} active={false} />
          <Text role="light" text="自动挖宝" align="left" x={-28} />
        </Plate>,
        { onTap: self.toggleAuto },
      )}
      <Medallion name="leave" icon="leave" text="离开" x={COLUMN.x - 20} y={ROW_Y} onTap={self.leave} />
    </Edge>
  </node>
));
