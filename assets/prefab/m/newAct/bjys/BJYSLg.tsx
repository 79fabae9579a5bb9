import { COLOR, MultList, Paper, Plate, Rich, RoundBtn, Text, TitlePlate, Veil, view } from '#kit';
import { BJYSLg } from '#s/m/newAct/bjys/v/BJYSLg';

export default view(BJYSLg, (self) => (
  <node name="BJYSLg">
    <Veil />
    <Paper size={[640, 760]}>
      <TitlePlate label={{ ref: self.title }} width={320} pin={{ top: -30 }} />
      <Plate solid size={[580, 650]} y={-24}>
        <MultList ref={self.list} render={self.renderLine} size={[560, 626]} gap={14} padding={6} />
        <node name="nothing" node={self.nothing}>
          <sprite src="i/m/newAct/com/empty-log" y={60} />
          <Text role="light" color={COLOR.gold} text="暂无记录" y={-40} />
        </node>
      </Plate>
      <RoundBtn kind="close" name="close" onTap={self.colse} leaves pin={{ top: -20, right: -14 }} />
      <Rich name="line" node={self.line} role="light" align="left" width={530} fontSize={22} x={-265} active={false} />
    </Paper>
  </node>
));
