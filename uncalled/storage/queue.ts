export { useBackgroundStore } from '@/storage/jobs/queue';
