import { isRecord, statusOf } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';

/**
 * For a deletion and for cost entries, whose reply may come wrapped in `data`, and may have words but no
 * status. Such words are a yes unless they hold "fail": a failed request always comes with a status.
 */
export function judgeWorded(answer: unknown): Outcome {
  const outer = judge(answer);
  if (outer.is === 'none' || !isRecord(answer)) return outer;
  const inner = isRecord(answer.data) ? answer.data : {};
  const text = outer.text ?? judge(inner).text;
  const statuses = [answer, inner].flatMap((reply) => statusOf(reply) ?? []);
  if (statuses.length === 0) return text ? judge(text, 'text') : outer;
  return {
    is: statuses.every((status) => status >= 200 && status < 300) ? 'done' : 'refused',
    text,
  };
}
