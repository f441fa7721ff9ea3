import type { SqlValue, Statement } from '@/platform/database';
import { quote, type Table } from './defineTable';

/** A value to compare with. Give times in milliseconds. */
type Value = string | number | boolean | null;

/** "contains" finds a part of the text and distinguishes capital and small letters; "mentions" doesn't distinguish them. */
export type Condition<Row> =
  | readonly [column: keyof Row & string, operator: '=' | '!=' | '<' | '<=' | '>' | '>=', value: Value]
  | readonly [column: keyof Row & string, operator: 'in', values: readonly Value[]]
  | readonly [column: keyof Row & string, operator: 'contains' | 'mentions', part: string]
  | { any: readonly Condition<Row>[] };

/** A query is plain data, so that two queries can be compared. Without `orderBy`, the rows come in the order in which they were written. */
export interface Query<Row> {
  /** A row must meet all conditions. */
  where?: readonly Condition<Row>[];
  orderBy?: keyof Row & string;
  descending?: boolean;
  skip?: number;
  take?: number;
}

const toSql = (value: Value): SqlValue => (typeof value === 'boolean' ? Number(value) : value);

/** With `IS`, a missing value equals null and nothing else; with `=`, SQL would find such a row in neither case. */
const OPERATORS = { '=': 'IS', '!=': 'IS NOT', '<': '<', '<=': '<=', '>': '>', '>=': '>=' };

/** Builds the statement of a query. Some column names come from the parameters of a route, so only columns of the table are accepted. */
export function select<Row>(table: Table<Row>, query: Query<Row>, columns?: readonly string[]): Statement {
  const { where = [], orderBy, descending, skip, take } = query;
  const values: SqlValue[] = [];

  function column(name: string): string {
    if (!table.columns.includes(name)) throw new Error(`${table.name} has no column "${name}"`);
    return quote(name);
  }

  function test(condition: Condition<Row>): string {
    if ('any' in condition) return `(${condition.any.map(test).join(' OR ') || '0'})`;
    const [name, operator, value] = condition;
    if (operator === 'in') {
      values.push(...value.map(toSql));
      return `${column(name)} IN (${value.map(() => '?').join()})`;
    }
    values.push(toSql(value));
    if (operator === 'contains') return `instr(${column(name)}, ?) > 0`;
    if (operator === 'mentions') return `instr(lower(${column(name)}), lower(?)) > 0`;
    return `${column(name)} ${OPERATORS[operator]} ?`;
  }

  const parts = [`SELECT ${columns?.map(column).join() ?? '*'} FROM ${quote(table.name)}`];
  if (where.length) parts.push(`WHERE ${where.map(test).join(' AND ')}`);
  if (orderBy) parts.push(`ORDER BY ${column(orderBy)}${descending ? ' DESC' : ''}`);
  if (take !== undefined || skip) {
    parts.push('LIMIT ? OFFSET ?');
    values.push(take ?? -1, skip ?? 0);
  }
  return { sql: parts.join(' '), values };
}
