/** Fetches the features with which a journey is prepared: all of them, or none. */
export const journey = () => import('./journeyScript');
