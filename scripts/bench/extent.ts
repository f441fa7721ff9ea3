/** Whether the measures are only tried out, each once and with few records. Their figures say nothing then. */
const isTrial = process.argv.includes('--trial');

export const rounds = (usual: number): number => (isTrial ? 1 : usual);

export const records = (usual: number): number => (isTrial ? 100 : usual);
