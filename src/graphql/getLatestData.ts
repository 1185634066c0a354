type Result<Data> = { data?: Data; previousData?: Data; loading: boolean };

/** Returns a query's data. While new variables load, it returns the previous data, so that a search doesn't flicker. */
export const getLatestData = <Data>({ data, previousData, loading }: Result<Data>): Data | undefined =>
  data ?? (loading ? previousData : undefined);
