/** One measured value. The floor is the least that the same work needs, measured in the same run. */
export interface Figure {
  what: string;
  value: number;
  unit: string;
  floor?: number;
}

export type Measure = () => Promise<Figure>;
