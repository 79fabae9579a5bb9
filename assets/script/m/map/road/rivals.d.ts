declare module 'javascript-astar' {
  interface GridNode {
    x: number;
    y: number;
    isWall(): boolean;
  }
  class Graph {
    constructor(weights: number[][], options: { diagonal: boolean });
    grid: GridNode[][];
    neighbors(node: GridNode): GridNode[];
  }
  const astar: {
    search(graph: Graph, start: GridNode, end: GridNode, options: { heuristic: unknown }): GridNode[];
    heuristics: { diagonal: unknown };
  };
  const library: { astar: typeof astar; Graph: typeof Graph };
  export default library;
}
