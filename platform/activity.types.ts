export interface ActivityRootProps {
  /** Called often; it has to be quick. */
  onActivity: () => void;
}
