/** "inactive" is a short state between the two others, which only iPhones have. */
export type AppStatus = 'active' | 'inactive' | 'background';
