/*
 * Lays out the controls over the survival battle, pinned to the screen's edges: a folding info
 * panel, a countdown at the top, and round buttons at the lower right. Progress and death plates
 * lie in the middle. Many parts start hidden, and ExmBat turns them on through the bound nodes as
 * the battle goes on. Clocks are bound by ref like texts, but have their own component.
 */
import { art, Bar, COLOR, Line, Plate, RoundBtn, Text, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { CONTROLS_Y } from '#prefab/m/boss/com/controls';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { ExmBat } from '#s/m/kuaFu/extrem/v/ExmBat';

/**
 * Look of the panel's left column. It is spread before the other attributes, so those written
 * after it win, as with the colour of keyLb.
 */
const line = { role: 'light', align: 'left', x: -112 } as const;
/**
 * Look of the values beside those labels, starting at x -8. A label and its value need the same y,
 * which is given at each use; the rows stand 38 apart (32, -6, -44, -82).
 */
const value = { role: 'count', fontSize: 24, color: COLOR.gold, align: 'left', x: -8 } as const;

/**
 * The score rows in rankNd and the treasure hint thdDsNd use the same part of the panel, so both
 * start hidden and should not be shown together. Folding and unfolding call the same packUp, which
 * must swap left1 and left2. The two auto buttons likewise share a place and call flipAuto, with
 * autoN around them to hide the pair. btnMsk lies over the change button as a dark cover with a
 * number, and it is a child of that button, so it moves with it.
 */
export default view(ExmBat, (self) => (
  <node name="ExmBat">
    <node name="body" node={self.body}>
      <Edge side="topLeft">
        <Plate name="left1" node={self.left1} solid size={[256, 226]} x={-228} y={77}>
          <Text role="title" fontSize={27} text="极限生存" y={85} />
          <RoundBtn name="btnHelp" kind="help" x={-98} y={85} onTap={self.showRules} />
          <FoldButton name="btnlft1" x={102} y={85} onTap={self.packUp} />
          <Line width={236} y={58} />
          <Text {...line} ref={self.tmTitl} y={32} />
          <Clock {...value} ref={self.tmLb} y={32} />
          <node name="rankNd" node={self.rankNd} active={false}>
            <Text {...line} text="我的积分" y={-6} />
            <Text {...value} name="scoreLb" ref={self.scoreLb} y={-6} />
            <Text {...line} text="我的排名" y={-44} />
            <Text {...value} name="rankLb" ref={self.rankLb} y={-44} />
          </node>
          <Text {...line} name="keyLb" ref={self.keyLb} color="#46ff69" y={-82} />
          <Text
            {...line}
            node={self.thdDsNd}
            text="点击场景中的宝箱即可开启，先到先得。"
            width={224}
            y={-40}
            active={false}
          />
        </Plate>
        <UnfoldButton
          name="left2"
          node={self.left2}
          x={-330}
          y={102}
          title={{ text: '极限生存' }}
          onTap={self.packUp}
        />
      </Edge>
      <Edge side="top">
        <sprite name="ksTips" ref={self.ksTips} y={380} active={false} />
        <Clock name="tmKsLb" ref={self.tmKsLb} role="title" fontSize={64} y={304} active={false} />
      </Edge>
      <Plate name="xzNd" node={self.xzNd} size={[300, 84]} y={-150} active={false}>
        <Text role="title" fontSize={26} text="开启中…" y={17} />
        <Bar ref={self.progXz} tone="amber" size={[264, 24]} y={-18} label={{ ref: self.lbl_Xz }} />
      </Plate>
      <Plate name="deadNd" node={self.deadNd} solid size={[380, 150]} y={-60} active={false}>
        <Text role="title" text="你已阵亡" y={30} />
        <Clock ref={self.tmDead} seconds suffix="秒后复活" fontSize={28} color={COLOR.gold} y={-30} />
      </Plate>
      <Edge side="bottomRight">
        <Medallion name="btnChg" icon="pet" text="变身" x={104} y={CONTROLS_Y} onTap={self.changeSkin}>
          <sprite name="btnMsk" node={self.btnMsk} src={art('medal-teal')} color="#404858" opacity={220} active={false}>
            <Text ref={self.mskFil} role="count" fontSize={30} />
          </sprite>
        </Medallion>
        <node name="autoN" node={self.autoN} x={206} y={CONTROLS_Y} active={false}>
          <Medallion name="autoNd" node={self.autoNd} icon="auto" text="自动战斗" onTap={self.flipAuto} />
          <Medallion name="noAtNd" node={self.noAtNd} icon="auto" text="取消自动" active={false} onTap={self.flipAuto}>
            <node name="NodeAni" />
          </Medallion>
        </node>
        <Medallion name="btnExt" icon="leave" text="离开" x={308} y={CONTROLS_Y} onTap={self.askToLeave} />
      </Edge>
    </node>
  </node>
));
