import { type ComponentType, startTransition, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { moving, MovingView } from '@/shared/ui/motion/moving';
import { useReducedMotion } from '@/shared/ui/motion/useReducedMotion';
import { focusPage } from '@/shared/ui/overlay/focus';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { STYLES } from '@/shared/ui/theme/styles';
import { type Step, useFormState } from '../steps/useStepForm';
import { PageFoot } from './pageFoot';
import { ScrollForm } from './ScrollForm';

const TURN = 250;

/** Whether a page is the present one or stands beside it. */
const indexIsActive = (currentIndex: number, index: number): boolean => Math.abs(index - currentIndex) <= 1;

/** The steps side by side. Only the form turns the pages, and only the present one and its neighbours are built. */
export function StepPager<Values extends object>({ steps }: { steps: readonly Step<Values>[] }) {
  const shown = useFormState((state) => state.shown);
  const present = useFormState((state) => shown.indexOf(state.step));
  // The next neighbour is built once the page is there, or has turned.
  const [built, setBuilt] = useState(-1);
  useEffect(() => startTransition(() => setBuilt(present)), [present]);
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width);
  return (
    // Under another screen the form has no width; its pages stay where they are.
    <View style={styles.pager} onLayout={({ nativeEvent: { layout } }) => setWidth((former) => layout.width || former)}>
      {steps.map(({ id, page }) => {
        const index = shown.indexOf(id);
        const place = index - present;
        return index >= 0 && (place === 0 || (built >= 0 && indexIsActive(built, index))) && <LazyLoadView key={id} page={page} place={place} width={width} />;
      })}
    </View>
  );
}

/** A page in its place beside the present one. */
function LazyLoadView({ page: Page, place, width }: { page: ComponentType; place: number; width: number }) {
  const { language } = useHookLanguage();
  // A turn moves the page and draws nothing of it again; another language does.
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  const content = useMemo(() => <Page />, [Page, language]);
  const isPresent = place === 0;
  const isStill = useReducedMotion();
  const refusals = useFormState((state) => (isPresent ? state.refusals : 0));
  // What was typed before the stored record is there would count as a change of it.
  const isClosed = useFormState(({ isLoading, isSaving, step, shown }) => isLoading || (isSaving && step === shown.at(-1)));
  const [foot, setFoot] = useState<{ Foot: ComponentType }>();
  const view = useRef<View>(null);
  const isReached = useRef(false);
  useEffect(() => {
    // The button that led here is busy for a moment, and loses the focus. Later the page keeps the focus where it is.
    if (isPresent && !isClosed && !isReached.current) focusPage(view.current);
    isReached.current = isPresent && (isReached.current || !isClosed);
  }, [isPresent, isClosed]);
  const [pageHeight, setPageHeight] = useState(0);
  const [footHeight, setFootHeight] = useState(0);
  // With large texts the foot would leave nothing of the page in sight: it scrolls too.
  const isFootApart = footHeight <= pageHeight / 2;
  return (
    <MovingView
      ref={view}
      {...outOfReach(!isPresent || isClosed)}
      onLayout={({ nativeEvent: { layout } }) => setPageHeight((former) => layout.height || former)}
      style={[
        StyleSheet.absoluteFill,
        moving(TURN, isStill ? 'opacity' : 'transform'),
        { transform: [{ translateX: place * width }], opacity: isStill && !isPresent ? 0 : 1 },
      ]}
    >
      <PageFoot value={setFoot}>
        <ScrollForm refusals={refusals}>
          {content}
          {foot && !isFootApart && <foot.Foot />}
        </ScrollForm>
      </PageFoot>
      {foot && isFootApart && (
        <View onLayout={({ nativeEvent: { layout } }) => setFootHeight(layout.height)}>
          <foot.Foot />
        </View>
      )}
    </MovingView>
  );
}

const styles = StyleSheet.create({ pager: { ...STYLES.clipped, flex: 1 } });
