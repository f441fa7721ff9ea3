/** The numbers and HTTP answers that the document protocol gives to its failures. */
const failures = {
  INVALID_ARGUMENT: { code: 3, http: 400 },
  NOT_FOUND: { code: 5, http: 404 },
  ALREADY_EXISTS: { code: 6, http: 409 },
  PERMISSION_DENIED: { code: 7, http: 403 },
  FAILED_PRECONDITION: { code: 9, http: 400 },
  INTERNAL: { code: 13, http: 500 },
  UNAVAILABLE: { code: 14, http: 503 },
  UNAUTHENTICATED: { code: 16, http: 401 },
} as const;

export type FailureStatus = keyof typeof failures;

/** A request that the document store or its protocol refuses; the message is for the caller. */
export class DocumentError extends Error {
  readonly code: number;
  readonly http: number;

  constructor(
    readonly status: FailureStatus,
    message: string,
  ) {
    super(message);
    this.code = failures[status].code;
    this.http = failures[status].http;
  }
}
