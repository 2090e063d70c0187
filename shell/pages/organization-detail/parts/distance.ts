/**
 * Works out how far apart two places are, along the surface of a sphere, and reads a place from
 * text. Degrees become radians first, as the functions of `Math` expect them.
 */
interface Place {
  longitude: number;
  latitude: number;
}

/** Of the earth, in km. */
const radius = 6371.137;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres between two places, to one decimal. */
export function getDistance(from: Place, to: Place): number {
  const [north, east] = [to.latitude - from.latitude, to.longitude - from.longitude].map(radians);
  const a =
    Math.sin(north / 2) ** 2 +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * Math.sin(east / 2) ** 2;
  // Rounds in tenths of a metre: 0.111197 km × 10,000 is 1111.97, rounded 1112, and divided by 10
  // it gives 111.2.
  return Math.round(2 * Math.asin(Math.sqrt(a)) * radius * 10_000) / 10;
}

/** Reads "longitude,latitude". */
export function placeOf(location: string): Place | undefined {
  // A missing or unreadable part becomes NaN, so an empty text yields undefined and not a place at
  // 0.
  const [longitude, latitude] = location.split(',').map(Number.parseFloat);
  return Number.isFinite(longitude) && Number.isFinite(latitude) ? { longitude, latitude } : undefined;
}
