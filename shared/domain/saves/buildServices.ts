import type { ArrivalMovement } from '../records/arrival';
import type { DeviceLog } from '../records/device';
import type { Invoice } from '../records/invoice';
import type { ServerTimeMarker } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { Upload } from './formUploads';

/** What every builder needs from the server of the edition and from the device. When one of these calls rejects, the save has failed. */
export interface BuildServices {
  /** A new document id. */
  createId: () => string;
  getServerTime: () => Promise<Date>;
  serverTimestamp: () => ServerTimeMarker;
  getDeviceLog: () => Promise<DeviceLog>;
  uploadMultiFile: Upload;
  /** A number that no other application has; null when the server gives none. A stored application keeps the number that it was given. */
  getApplicationNumber: (applicationKey?: string) => Promise<string | null>;
  /** All rows of a declaration: the header and the travellers, including deleted rows. */
  getArrivalsByHeaderKey: (headerKey: string) => Promise<ArrivalMovement[]>;
  /** The rows of an application without deleted ones: the header and the travellers. */
  getVisaByHeaderKey: (headerKey: string) => Promise<VisaMovement[]>;
  getSelectedInvoice: (key: string) => Promise<Invoice | null>;
  /** An application's invoice: the invoice with this key, else the newest invoice of the header. */
  currentInvoice: (headerKey: string, invoiceKey: string) => Promise<Invoice | null>;
}
