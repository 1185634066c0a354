export const SearchScreenStrings = {
  searchJobs: 'Search Jobs',
  searchForAJob: 'Search for a job',
} as const;
