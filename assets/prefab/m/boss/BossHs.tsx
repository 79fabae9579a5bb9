/*
 * Lays out the overlay of the home-boss scene: ownership, a left panel, a plate that opens a list
 * of floors, stamina pieces and the common boss bar. The shared parts have components of their
 * own, which BossHs holds through refs.
 */
import { art, Plate, Text, tappable, VirtualList, view } from '#kit';
import { Edge } from '#prefab/m/main/parts';
import { BossHs } from '#s/m/boss/v/home/BossHs';
import { CommonBar } from './CBossB';
import { Ownership } from './com/BosBlg';
import floor from './com/FlrBtn';
import { LeftPanel, StaminaPieces } from './com/sceneParts';

/**
 * The floor list starts closed and hangs just under its plate: the plate ends at y 220, the list
 * begins at 216. The arrow has its own angle inside btn_rHUF, so that node can be turned
 * separately.
 */
export default view(BossHs, (self) => (
  <node name="BossHs">
    <Ownership ref={self.BosBlgInst} />
    <LeftPanel ref={self.panel} />
    <Edge side="topRight">
      {tappable(
        <Plate name="floors" solid size={[150, 60]} x={278} y={250}>
          <Text ref={self.hidLab} role="title" fontSize={28} x={-16} />
          <node node={self.btn_rHUF} x={50}>
            <sprite src={art('arrow')} angle={-90} scale={0.6} />
          </node>
        </Plate>,
        { onTap: self.flipFloors },
      )}
      <Plate name="nde_hSrl" node={self.nde_hSrl} size={[150, 276]} x={278} y={78} active={false}>
        <VirtualList ref={self.scroll_list} render={self.onHomeRenderList} item={floor} size={[126, 260]} />
      </Plate>
    </Edge>
    <StaminaPieces self={self} />
    <CommonBar ref={self.CBossBInst} />
  </node>
));
