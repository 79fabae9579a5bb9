import { PassLevel, type PassPrize } from '#s/com/v/PassLevel';
import { FsPassM, type PassLevelState } from './FsPassM';
import { FsPassN } from './FsPassN';

/** One level of the pass. */
export class FsPsll extends PassLevel {
  setData({ Level, Prize1, Prize2, IsGot1, IsGot2 }: PassLevelState, loopLevel: number): void {
    const { passCheckData, isUnlocked } = FsPassM.I;
    const isReached = (passCheckData?.Level ?? 0) >= Level;
    const prize = (items: string, isTaken: boolean, isOwned: boolean): PassPrize => ({
      items,
      isTaken: items !== '' && isTaken,
      isDue: items !== '' && isOwned && isReached && !isTaken,
    });
    this.node.name = `level${Level}`;
    this.show({
      name: Level < loopLevel ? `${Level}级` : '循环',
      isReached,
      isBought: isUnlocked,
      free: prize(Prize1, IsGot1, true),
      bought: prize(Prize2, IsGot2, isUnlocked),
    });
  }

  protected override claim(): void {
    FsPassN.I.cGetPrize(FsPassM.I.PanActId);
  }
}
