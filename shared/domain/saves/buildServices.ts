import type { ArrivalMovement } from '../records/arrival';
import type { DeviceLog } from '../records/device';
import type { Invoice } from '../records/invoice';
import type { ServerTimeMarker } from '../records/values';
import type { VisaMovement } from '../records/visa';
import type { Upload } from './formUploads';

/** What every builder needs of an edition's server and of the device. When one of them rejects, the save has failed. */
export interface BuildServices {
  /** A new document id. */
  createId: () => string;
  getServerTime: () => Promise<Date>;
  serverTimestamp: () => ServerTimeMarker;
  getDeviceLog: () => Promise<DeviceLog>;
  uploadMultiFile: Upload;
  /** A number that no other application has; null when there is none to be had. A stored application keeps the one that it was given. */
  getApplicationNumber: (applicationKey?: string) => Promise<string | null>;
  /** Every row of a declaration: its header and its travellers, deleted ones included. */
  getArrivalsByHeaderKey: (headerKey: string) => Promise<ArrivalMovement[]>;
  /** The rows of an application that aren't deleted: its header and its travellers. */
  getVisaByHeaderKey: (headerKey: string) => Promise<VisaMovement[]>;
  getSelectedInvoice: (key: string) => Promise<Invoice | null>;
  /** An application's invoice: the named one, else the newest of its header. */
  currentInvoice: (headerKey: string, invoiceKey: string) => Promise<Invoice | null>;
}
