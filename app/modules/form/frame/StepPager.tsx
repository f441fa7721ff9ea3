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

/** Whether a page is the present page or one of its neighbours. */
const indexIsActive = (currentIndex: number, index: number): boolean => Math.abs(index - currentIndex) <= 1;

/** The steps side by side. Only the form turns the pages. Only the present page and its neighbours are built. */
export function StepPager<Values extends object>({ steps }: { steps: readonly Step<Values>[] }) {
  const shown = useFormState((state) => state.shown);
  const present = useFormState((state) => shown.indexOf(state.step));
  // The next page is built after the present one has appeared.
  const [built, setBuilt] = useState(-1);
  useEffect(() => startTransition(() => setBuilt(present)), [present]);
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width);
  return (
    // While another screen covers the form, its width is 0. The pages then keep their last width.
    <View style={styles.pager} onLayout={({ nativeEvent: { layout } }) => setWidth((former) => layout.width || former)}>
      {steps.map(({ id, page }) => {
        const index = shown.indexOf(id);
        const place = index - present;
        return index >= 0 && (place === 0 || (built >= 0 && indexIsActive(built, index))) && <LazyLoadView key={id} page={page} place={place} width={width} />;
      })}
    </View>
  );
}

/** A page at its place, counted from the present page. */
function LazyLoadView({ page: Page, place, width }: { page: ComponentType; place: number; width: number }) {
  const { language } = useHookLanguage();
  // Turning the pages doesn't draw their content again, but another language does.
  // oxlint-disable-next-line react-hooks/exhaustive-deps
  const content = useMemo(() => <Page />, [Page, language]);
  const isPresent = place === 0;
  const isStill = useReducedMotion();
  const refusals = useFormState((state) => (isPresent ? state.refusals : 0));
  // Answers that are typed before the stored record has arrived would count as changes to it, so the page is closed until then.
  const isClosed = useFormState(({ isLoading, isSaving, step, shown }) => isLoading || (isSaving && step === shown.at(-1)));
  const [foot, setFoot] = useState<{ Foot: ComponentType }>();
  const view = useRef<View>(null);
  const isReached = useRef(false);
  useEffect(() => {
    // The button that led here is disabled for a moment and so loses the focus: the new page takes it. After that the focus stays where the person
    // puts it.
    if (isPresent && !isClosed && !isReached.current) focusPage(view.current);
    isReached.current = isPresent && (isReached.current || !isClosed);
  }, [isPresent, isClosed]);
  const [pageHeight, setPageHeight] = useState(0);
  const [footHeight, setFootHeight] = useState(0);
  // With large texts the foot would cover most of the page. Then the foot scrolls with the page.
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
