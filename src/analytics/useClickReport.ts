import { AnalyticsEventName, type ClickElementType } from './events';
import { useTrack } from './useTrack';

type Click = {
  elementType: ClickElementType;
  /** Made from the screen, the label and the element's type where there is none. */
  trackingId?: string;
  label?: string;
  link?: string | null;
  option?: string | boolean | null;
};

/** Reports a press as "Element Clicked", with exactly the fields that it is given. */
export function useClickReport() {
  const track = useTrack();
  return (click: Click) => track(AnalyticsEventName.ELEMENT_CLICKED, click);
}
