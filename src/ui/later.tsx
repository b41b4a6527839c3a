import {
  type ComponentProps,
  type ComponentType,
  type ElementType,
  type ReactNode,
  useEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { logError } from '../core/logging';
import { renewPage } from '../platform/pageRenewal';
import { fetchSharedScript } from '../platform/sharedScript';
import { withTimeLimit } from '../platform/timeLimit';
import { Theme } from '../theme/Theme';
import { TextButton } from './buttons/TextButton';
import { ErrorScreen } from './widgets/ErrorScreen';
import { Loader } from './widgets/Loader';

/** In ms, for a script to come. After it the guest is told, and may ask again. */
const SCRIPT_LIMIT = 20_000;

interface Part {
  name: string;
  /** There once it has been fetched. */
  View?: ComponentType<PartInput>;
  fetch: () => Promise<void>;
  /** Nobody waits for it: nothing stands in its place, neither a loader nor a failure. */
  isExtra: boolean;
}

interface PartInput {
  navigation?: { canGoBack?: () => boolean; goBack: () => void };
  /** Only screens have it. */
  route?: object;
}

type Progress = 'waiting' | 'failed' | 'there';

const parts: Part[] = [];

type PropsOf<View> = View extends ElementType ? ComponentProps<View> : never;

/**
 * A screen, or the content of a sheet, in a script of its own. Browsers fetch it when the application has nothing else
 * to do, or at the latest when the guest comes to it. No file of the first script may import it, except for its types.
 * @param name what the file calls it
 */
export function later<File, Name extends keyof File & string>(
  load: () => Promise<File>,
  name: Name,
  { isExtra = false }: Partial<Pick<Part, 'isExtra'>> = {},
): (input: PropsOf<File[Name]>) => ReactNode {
  const part: Part = {
    name,
    isExtra,
    fetch: async () => {
      if (part.View) return;
      const file = await withTimeLimit(
        fetchSharedScript().then(load),
        SCRIPT_LIMIT,
        'The script takes too long',
      );
      part.View = file[name] as ComponentType<PartInput>;
    },
  };
  parts.push(part);
  return (input) => <LaterPart part={part} input={input} />;
}

/** So many scripts come at once. What the guest does meanwhile needs the connection too. */
const AT_ONCE = 3;

/** Fetches all later parts, also those that one of them brings along. */
export async function fetchLaterParts(): Promise<void> {
  let next = 0;
  const fetchInTurn = async () => {
    // Whoever comes to a part that has failed asks for it again.
    while (next < parts.length) await parts[next++]?.fetch().catch(() => undefined);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, fetchInTurn));
}

function LaterPart({ part, input }: { part: Part; input: PartInput }) {
  const [progress, setProgress] = useState<Progress>(part.View ? 'there' : 'waiting');
  useEffect(() => {
    if (progress !== 'waiting') return;
    let isGone = false;
    const proceed = (next: Progress) => {
      if (!isGone) setProgress(next);
    };
    part.fetch().then(
      () => proceed('there'),
      (error) => {
        logError(`${part.name} could not be fetched`, error);
        proceed('failed');
      },
    );
    return () => {
      isGone = true;
    };
  }, [part, progress]);

  const retry = () => {
    renewPage();
    setProgress('waiting');
  };

  if (part.View) return <part.View {...input} />;
  if (part.isExtra) return null;
  return (
    <View style={styles.place}>
      {progress === 'failed' ? <Failure {...input} onRetry={retry} /> : <Loader />}
    </View>
  );
}

/** A sheet has its own way out; the header of a screen may be a part of what is missing. */
function Failure({ navigation, route, onRetry }: PartInput & { onRetry: () => void }) {
  const { basic, warnings } = Theme.dictionary;
  return (
    <>
      <ErrorScreen message={warnings.networkRequestError} onButtonPress={onRetry} />
      {route && navigation?.canGoBack?.() && (
        <TextButton label={basic.goBack} onPress={navigation.goBack} style={styles.wayBack} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, minHeight: 240 },
  wayBack: { alignSelf: 'center', marginBottom: Theme.sizes.padding },
});
