import { askTraceServices } from '../edition/probe';
import { useAuthStore } from './store';

/** Notes where the device's public address lies, and whether that is China or Hong Kong. */
export async function getRegion(): Promise<void> {
  const { trace } = await askTraceServices();
  const { action } = useAuthStore.getState();
  action.setRegion(trace);
  action.setIsCn(trace.loc === 'CN' || trace.loc === 'HK');
}
