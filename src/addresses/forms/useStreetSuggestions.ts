import { useEffect, useState } from 'react';
import { answerInTime } from '../../core/server/answerInTime';
import { getCityStreets } from '../../core/server/calls/addresses';
import { freeFromChoice } from '../../navigation/backRules';
import type { DistrictEntry } from '../../restaurants/forms/addressFormCities';
import type { Suggestion } from '../../ui/text/SuggestTextField';

/** Shorter texts would find half the city. */
export const SHORTEST_STREET = 3;

/** In ms: the guest pauses. */
const REST = 500;

interface Answer {
  streets: readonly Suggestion[];
  isLoading?: boolean;
  /** The text whose streets couldn't be had. */
  failedText?: string;
}

const nothing: Answer = { streets: [] };

/** The server's streets for the text that the guest types. Only the latest text's answer counts. */
export function useStreetSuggestions(
  text: string,
  district: DistrictEntry | undefined,
  isWanted: boolean,
): Answer {
  const [answer, setAnswer] = useState(nothing);
  const area = district?.additional;
  useEffect(() => {
    if (!isWanted || !area || text.length < SHORTEST_STREET) {
      setAnswer(({ failedText }) => ({ ...nothing, failedText }));
      return;
    }
    let isOvertaken = false;
    const ask = async () => {
      setAnswer(({ streets }) => ({ streets, isLoading: true }));
      const { city, department, restaurant } = area;
      const request = getCityStreets(city, department, restaurant, text);
      const found = await answerInTime(request).catch(() => undefined);
      if (isOvertaken) return;
      if (found) {
        setAnswer({ streets: found.map(({ data, value }) => ({ key: data, value })) });
      } else {
        setAnswer({ ...nothing, failedText: text });
        freeFromChoice();
      }
    };
    const timer = setTimeout(ask, REST);
    return () => {
      isOvertaken = true;
      clearTimeout(timer);
      setAnswer((last) => (last.isLoading ? { streets: last.streets } : last));
    };
  }, [text, area, isWanted]);
  return answer;
}
