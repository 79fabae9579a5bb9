import { Btn, COLOR, Line, Plate, Text, tappable, view } from '#kit';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Head } from '#prefab/com/widgets';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { CONTROLS_Y, Controls } from '#prefab/m/boss/com/controls';
import { Edge } from '#prefab/m/main/parts';
import { ExChBt } from '#s/m/boss/exmChl/v/ExChBt';

const line = { role: 'light', fontSize: 19, align: 'left' } as const;

export default view(ExChBt, (self) => (
  <node name="ExChBt">
    <Ownership ref={self.BosBlgInst} />
    <Edge side="top">
      <Plate solid size={[200, 52]} y={516}>
        <Text name="layer" ref={self.layer} role="title" fontSize={34} />
      </Plate>
    </Edge>
    <Edge side="topLeft">
      <Plate name="rankPanel" node={self.rankPanel} solid size={[300, 296]} x={-206} y={40}>
        <Text role="title" text="伤害排行" fontSize={27} y={120} />
        <FoldButton x={122} y={120} onTap={self.flip} />
        <Line width={280} y={96} />
        {tappable(<Head name="leader" ref={self.leaderHead} side={62} x={-104} y={56} />, {
          onTap: self.showLeaderCard,
        })}
        <Text {...line} text="伤害第一" color={COLOR.gold} x={-62} y={71} />
        <Text {...line} ref={self.leaderName} size={[200, 26]} x={-62} y={42} />
        {[0, 1, 2].map((at) => (
          <node name={`place${at + 1}`} y={-2 - 36 * at}>
            <sprite src={`i/com/g/phb_bm_${at + 1}`} size={[30, 30]} x={-124} />
            <Text {...line} ref={self.rkNick[at]} size={[160, 26]} x={-104} />
            <Text ref={self.rkFv[at]} role="count" fontSize={18} align="right" size={[76, 26]} x={138} />
          </node>
        ))}
        <Line width={280} y={-100} />
        <Text {...line} text="我的排名" x={-136} y={-122} />
        <Text {...line} name="ownPlace" ref={self.ownPlace} color="#7dff8a" x={-52} y={-122} />
        <Text ref={self.ownValue} role="count" color="#7dff8a" align="right" x={138} y={-122} />
      </Plate>
      <UnfoldButton node={self.unfold} x={-330} y={100} title={{ text: '伤害排行' }} onTap={self.flip} />
    </Edge>
    <Edge side="bottom">
      <Btn name="btnChallenge" form="l" text="挑战" y={CONTROLS_Y} onTap={self.challenge} />
    </Edge>
    <Controls ref={self.controls} without={['inspire', 'cure', 'revive', 'auto', 'enemies']} />
    <node name="allPassed" node={self.allPassed} y={270} active={false}>
      <node name="glow" scale={2} />
      <sprite src="i/m/boss/exmChl/passed" />
    </node>
  </node>
));
