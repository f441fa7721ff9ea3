/** The style properties that can change gradually. */
export type MovingProperty = 'opacity' | 'transform' | 'width' | 'height' | 'color' | 'flexGrow';
