/** Figures are drawn by how low they stand on the map. What lies above all of them starts here. */
export const ABOVE_FIGURES = 10_000;
