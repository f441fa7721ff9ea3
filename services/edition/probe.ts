import { settings } from '@/platform/settings';

/** The key=value lines that a trace service has answered. */
export type TraceRecord = Record<string, string | undefined>;

export interface PublicIpInfo {
  ip: TraceRecord | null;
  ipDate: Date | null;
}

export function parseTrace(body: string): TraceRecord {
  const record: TraceRecord = {};
  for (const line of body.trim().split('\n')) {
    const [key = '', value] = line.split('=');
    record[key] = value;
  }
  return record;
}

/** Resolves with the first attempt that succeeds; rejects only when all attempts fail. */
export function firstSuccess<T>(attempts: Promise<T>[]): Promise<T> {
  return new Promise((resolve, reject) => {
    let left = attempts.length;
    for (const attempt of attempts) {
      attempt.then(resolve, (error: unknown) => {
        left -= 1;
        if (left === 0) reject(error);
      });
    }
  });
}

export async function fetchText(address: string) {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error('Failed to fetch');
  const date = answer.headers.get('date');
  return { body: await answer.text(), date: date ? new Date(date) : null };
}

/** Refuses answers that name no country: the sign-in page of a Wi-Fi network answers every request in place of the service. */
async function askTrace(address: string) {
  const { body, date } = await fetchText(`${address}/cdn-cgi/trace`);
  const trace = parseTrace(body);
  if (!/^[A-Z][A-Z\d]$/.test(trace.loc ?? '')) throw new Error('The answer is no trace');
  return { trace, date };
}

export const askTraceServices = () => firstSuccess(settings.traceServices.map(askTrace));

/** False when the device's public address is in mainland China. Rejects when no service answers. */
export async function getIsGlobalVersion(): Promise<boolean> {
  const { trace } = await askTraceServices();
  return trace.loc !== 'CN';
}

/** The device's public address; both fields are null when no service answers. Never fails. */
export async function getPublicIpAddress(): Promise<PublicIpInfo> {
  try {
    const { trace, date } = await askTraceServices();
    return { ip: trace, ipDate: date };
  } catch {
    return { ip: null, ipDate: null };
  }
}
