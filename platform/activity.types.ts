export interface ActivityRootProps {
  /** Called for every touch and every letter, so it has to be quick. */
  onActivity: () => void;
}
