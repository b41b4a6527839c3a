import { asRecord, asText, text, type UnknownRecord } from '../../core/outsideData';

/** How an order is paid: by the bank's page, by a form that leads there, or by a link to the guest's own bank. */
export interface ProcessingAnswer {
  Success: boolean;
  /** The server's code. */
  Error?: unknown;
  PaymentUrl?: string;
  PaymentForm?: string;
  SBPResult?: { PayUrl: string };
}

export function readProcessing(answer: UnknownRecord): ProcessingAnswer {
  const sbpLink = text(asRecord(answer.SBPResult).PayUrl);
  return {
    Success: answer.Success === true,
    Error: answer.Error,
    PaymentUrl: asText(answer.PaymentUrl) || undefined,
    PaymentForm: asText(answer.PaymentForm) || undefined,
    SBPResult: sbpLink ? { PayUrl: sbpLink } : undefined,
  };
}
