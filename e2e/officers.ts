import type { Page } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { profile } from './arrivalRoad';
import { expect, type Operator } from './fixtures';
import { openScreen } from './openScreen';

const STATUS = { draft: { key: 2, text: 'Draft' }, review: { key: 3, text: 'In Review' } };

/** Hands in an application for a visa. The officers take the application up, and open its chat. */
export async function applyForVisa(operator: Operator, account: string, key: string) {
  const shared = { ...profile, headerKey: `${key} header`, created_by: account, created_at: new Date(), isDeleted: false, visaType: { code: 'T' } };
  // Both at once, so that no device meets the draft.
  await writeRecords(operator.url, 'cam_visa_online_movement', [
    { ...shared, key, isHeader: false, status: STATUS.draft },
    { ...shared, key: shared.headerKey, isHeader: true, status: STATUS.review },
  ]);
}

export async function openChat(page: Page, key: string) {
  await openScreen(page, 'MESSAGE', { selectedRoomKey: key, visa_detail: { key, status: STATUS.review } });
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeVisible();
}

/** Writes a message as an officer. `file` attaches a sample file. */
export const writeAsOfficer = (operator: Operator, application: string, words: { message?: string; file?: 'picture' | 'document'; answers?: string | true }) =>
  operator.call('/local/chat', { application, ...words });
