/** A place on the map, kept as its own type of value and not as a map of two numbers. */
export class GeoPoint {
  constructor(
    readonly latitude: number,
    readonly longitude: number,
  ) {}
}
