/** "inactive" is the short state of an iPhone between the two others. */
export type AppStatus = 'active' | 'inactive' | 'background';
