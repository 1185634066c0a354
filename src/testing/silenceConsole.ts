/** Hides the errors and warnings that React and our crash reports print when a component can't be rendered. */
export function silenceConsole(): void {
  for (const method of ['error', 'warn'] as const) jest.spyOn(console, method).mockImplementation();
}
