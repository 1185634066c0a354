type Result<Data> = { data?: Data; previousData?: Data; loading: boolean };

/** What a query shows: while it waits for the answer to other variables, as at each letter of a search, the former one. */
export const getLatestData = <Data>({ data, previousData, loading }: Result<Data>): Data | undefined =>
  data ?? (loading ? previousData : undefined);
