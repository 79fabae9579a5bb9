/*
 * Shows the end of a race over a veil, with a text, two titled rows of rewards, and buttons to
 * close or to see the ranking. The title and the row for crossing the line have nodes of their
 * own, so the component can hide both; the ranking rewards stand at fixed heights and don't move
 * up to fill the gap.
 */
import { Btn, Plate, Ribbon, Rich, RoundBtn, Text, Veil, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { YjRslt } from '#s/m/sect/yjfx/v/race/YjRslt';

export default view(YjRslt, (self) => (
  <node name="YjRslt">
    <Veil />
    <Plate name="panel" solid size={[620, 640]}>
      <Ribbon text="比赛结束" y={318} />
      <RoundBtn kind="close" name="closeNd" x={288} y={300} onTap={self.colse} />
      <Rich ref={self.richTxt} role="light" fontSize={25} width={560} y={214} />
      <Text name="crossTit" node={self.crossTit} role="title" fontSize={28} text="冲线奖励" y={132} />
      <node name="finishing" node={self.finishing}>
        <ItemRow node={self.rwdBox1} side={88} onDark y={66} />
      </node>
      <Text role="title" fontSize={28} text="排名奖励" y={-14} />
      <ItemRow node={self.rwdBox2} side={88} onDark y={-80} />
      <Btn name="toRkBtn" text="查看排名" y={-240} onTap={self.toRanking} />
    </Plate>
  </node>
));
