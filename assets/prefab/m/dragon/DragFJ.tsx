/*
 * Lays out the decomposing page: a grid for picking items, a row of quality filters and the button
 * that starts it.
 */
import { BigPage, Btn, Check, Row, view } from '#kit';
import { getDarkNamecolor, getQualityName } from '#m/uts/colors';
import { PickGrid } from '#prefab/com/pickYield';
import { DragFJ } from '#s/m/dragon/v/bag/DragFJ';

/**
 * Qualities run from 1 to 7 but the array from 0, so quality 1 binds to `chsGD[0]` and quality 7
 * to `chsGD[6]`.
 */
export default view(DragFJ, (self) => (
  <BigPage name="DragFJ" grows="pick" gap={8}>
    <PickGrid ref={self.pick} height={856} none="暂无可处理的物品" />
    <Row name="chsGD" gap={12}>
      {[1, 2, 3, 4, 5, 6, 7].map((quality) => (
        <Check
          name={`quality${quality}`}
          text={getQualityName(quality)}
          color={getDarkNamecolor(quality)}
          ref={self.chsGD[quality - 1]}
          onChange={self.onQuality}
        />
      ))}
    </Row>
    <Btn name="btnFJ" node={self.takeButton} form="l" text="分解" onTap={self.onDecompose} />
  </BigPage>
));
