/** The visa for which most tests apply, with the costs that the local server names. */
export const TOURIST_VISA = { key: 'T', code: 'T', fee_usd: 30, transaction_fee: 6 };

export const COST = { price: 30, fee: 6, total_amount: 36 };

/** The costs of this number of travellers. */
export const totalFor = (travellers: number): number => travellers * COST.total_amount;
