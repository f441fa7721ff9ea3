/** One measured value. The floor is what the same work takes at least, measured in the same run. */
export interface Figure {
  what: string;
  value: number;
  unit: string;
  floor?: number;
}

export type Measure = () => Promise<Figure>;
