/*
 * Checks the local tables, mostly through their DAOs: replacing rows with `batch`, laying fields
 * over rows with `merge`, queries, observers, and bringing an older database file up to date. The
 * cases share one database, and only `cam_arrival_movement` is emptied between them. So their
 * order matters: the observer case leaves a row in the visa table, where the `merge` case before
 * it expects exactly its own two rows.
 */
import { beforeEach, expect, it } from 'vitest';
import { updateMessage } from '@/uncalled/storage/messages';
import { CamArrivalMovementDAO, ChatMessageDAO, VisaOnlineMovementDAO } from './DBLocal';
import type { Query } from './query';
import { writeSql } from './store';
import type { ArrivalRow } from './tables/camArrivalMovement';
import { restart } from './testing/restart';

const at = <Fields extends object>(time: number, record: Fields) => ({ updated_at: new Date(time), ...record });
/**
 * One text shows both which rows came and their order: 'acb' means a, then c, then b.
 */
const keysOf = (rows: { key: string }[]) => rows.map(({ key }) => key).join('');

beforeEach(() => writeSql({ statements: [{ sql: 'DELETE FROM cam_arrival_movement' }] }));

it('replaces whole rows, all or none', async () => {
  await CamArrivalMovementDAO.batch([at(1, { key: 'a', surname: 'SOK', groupName: 'Family' }), at(1, { id: 'b' })]);
  // Key 'a' comes twice in one batch: the first record wins, although the second has the later
  // time. The earlier group name must become null, since the whole row is replaced.
  await CamArrivalMovementDAO.batch([at(2, { key: 'a', surname: 'CHAN' }), at(3, { key: 'a', surname: 'LATER' }), at(2, { key: 'c' })]);
  const rows = await CamArrivalMovementDAO.get({ orderBy: 'key' });
  expect(rows).toMatchObject([{ key: 'a', surname: 'CHAN', groupName: null }, { key: 'b' }, { key: 'c' }]);

  await CamArrivalMovementDAO.batch([]);
  // The first statement would empty the table, and the second fails because its table does not
  // exist. The failure must undo the deletion as well.
  await expect(writeSql({ statements: [{ sql: 'DELETE FROM cam_arrival_movement' }, { sql: 'DELETE FROM nowhere' }] })).rejects.toThrow('nowhere');
  expect(await CamArrivalMovementDAO.get({ orderBy: 'key' })).toEqual(rows);

  // More rows than fit into one statement.
  await CamArrivalMovementDAO.batch(Array.from({ length: 700 }, (_, index) => at(1, { key: `many ${index}` })));
  expect(await CamArrivalMovementDAO.get()).toHaveLength(703);
});

it('lays parts of records over their rows', async () => {
  await VisaOnlineMovementDAO.batch([at(1, { key: 'a', surname: 'SOK', status: { key: 3 } })]);
  // A field that is undefined leaves its column alone, so 'SOK' stays. A deleted record without a
  // row creates none, while an ordinary record without a row is inserted.
  await VisaOnlineMovementDAO.merge([
    at(2, { key: 'a', status: { key: -1 }, isDeleted: true, surname: undefined }),
    at(2, { key: 'gone', status: { key: -1 }, isDeleted: true }),
    at(2, { key: 'new', surname: 'CHAN' }),
  ]);
  expect(await VisaOnlineMovementDAO.get({ orderBy: 'key' })).toMatchObject([
    { key: 'a', surname: 'SOK', status_key: -1, isDeleted: true, updated_at: new Date(2) },
    { key: 'new', surname: 'CHAN' },
  ]);
});

it('changes a chat message where it is told to', async () => {
  const read = async () => (await ChatMessageDAO.get())[0];
  await ChatMessageDAO.batch([{ key: 'a', message: 'Hello', isPin: true, files: [{ key: 'f' }], message_type_key: 1, status: { key: 1 } }]);
  // False is a real change, but the empty text and the empty list must leave the stored message
  // and files as they were.
  await updateMessage('a', { isPin: false, message: '', files: [] });
  expect(await read()).toMatchObject({ message: 'Hello', isPin: false, files: [{ key: 'f' }], message_type_key: 1, status_key: 1 });
  await updateMessage('a', { status: { key: -1, text: 'Deleted' } });
  expect(await read()).toMatchObject({ message: 'Hello', isPin: false, status_key: -1 });
});

it('finds rows by their columns', async () => {
  await CamArrivalMovementDAO.batch([
    at(3, { key: 'a', status: { key: 1 }, isHeader: true, keywords: ['100%', "O'NEIL"], dateArrivalKey: 20240305 }),
    at(1, { key: 'b', status: { key: -1 }, isHeader: true, dateArrivalKey: 20240306 }),
    at(2, { key: 'c', isHeader: false, surname: 'sok' }),
  ]);
  // The row without a status has null there, and `!= -1` must find it, although plain SQL drops
  // null from such a comparison. An empty `in` list finds nothing. `contains` takes '%' literally
  // and heeds case. By time the rows are b, c, a, so skipping one and taking one gives c.
  const cases: [Query<ArrivalRow>, string][] = [
    [{ orderBy: 'updated_at', descending: true }, 'acb'],
    [{ orderBy: 'updated_at', skip: 1, take: 1 }, 'c'],
    [{ where: [['status_key', '!=', -1]], orderBy: 'key' }, 'ac'],
    [{ where: [['status_key', '=', null]] }, 'c'],
    [
      {
        where: [
          ['isHeader', '=', true],
          ['dateArrivalKey', '>', 20240305],
        ],
      },
      'b',
    ],
    [{ where: [['status_key', 'in', [1, 5]]] }, 'a'],
    [{ where: [['status_key', 'in', []]] }, ''],
    [
      {
        where: [
          {
            any: [
              ['keywords', 'contains', '0%'],
              ['surname', 'contains', 'ok'],
            ],
          },
        ],
        orderBy: 'key',
      },
      'ac',
    ],
    [{ where: [['keywords', 'contains', "O'NEIL"]] }, 'a'],
    [{ where: [['surname', 'contains', 'SOK']] }, ''],
  ];
  for (const [query, keys] of cases) expect([query, keysOf(await CamArrivalMovementDAO.get(query))]).toEqual([query, keys]);
  await expect(CamArrivalMovementDAO.get({ orderBy: 'key" DESC; --' as 'key' })).rejects.toThrow('no column');
});

it('tells of rows that join, leave, move or change, and keeps the others as they are', async () => {
  await CamArrivalMovementDAO.batch([at(1, { key: 'a' }), at(2, { key: 'b' })]);
  const heard: ArrivalRow[][] = [];
  const stop = CamArrivalMovementDAO.observe({ orderBy: 'updated_at', descending: true, take: 2 }, (rows) => heard.push(rows));
  const settled = () => new Promise((resolve) => setTimeout(resolve, 20));
  await settled();
  // Neither record may cause a call: b keeps its key and time, so its new surname goes unnoticed,
  // and time 0 is too old for the two newest rows.
  await CamArrivalMovementDAO.batch([at(2, { key: 'b', surname: 'NOT WATCHED' }), at(0, { key: 'older' })]);
  await settled();
  // Now b has time 5, d has 4 and c has 3, so the list is b, d. Later d gets time 6 and moves
  // ahead, which gives d, b.
  await CamArrivalMovementDAO.batch([at(3, { key: 'c' }), at(4, { key: 'd' }), at(5, { key: 'b' })]);
  await settled();
  await VisaOnlineMovementDAO.batch([at(9, { key: 'elsewhere' })]);
  await CamArrivalMovementDAO.batch([at(6, { key: 'd' })]);
  await settled();
  stop();
  await CamArrivalMovementDAO.batch([at(7, { key: 'e' })]);
  await settled();
  expect(heard.map(keysOf)).toEqual(['ba', 'bd', 'db']);
  // Row b did not change between the last two calls, so it must be the very same object and not an
  // equal copy.
  expect(heard[2]?.[1]).toBe(heard[1]?.[0]);
});

it('opens the file of a former version with all that was in it', async () => {
  // `store` keeps the state of its preparation in module variables, so the modules are imported
  // only after the restart. The case relies on new copies that set up the tables again.
  const start = async () => {
    await restart();
    return { ...(await import('./store')), ...(await import('./DBLocal')), ...(await import('./syncStorage')) };
  };
  const first = await start();
  await first.CamArrivalMovementDAO.batch([at(1, { key: 'a', surname: 'SOK', status: { key: 3 } }), at(2, { key: 'b' })]);
  await first.CountriesDAO.batch([{ key: 'KHM', id: 36 }]);
  first.setReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD');
  first.setReadyPull('FETCH_TEMPLE');
  const former = [
    'ALTER TABLE cam_arrival_movement DROP COLUMN status_key',
    'ALTER TABLE cam_arrival_movement DROP COLUMN visa_key',
    'ALTER TABLE countries ADD COLUMN given_up TEXT',
    'DROP TABLE passport_type',
    'CREATE TABLE passport_type (key TEXT, updated_at TEXT, is_default TEXT, "order" TEXT)',
    "INSERT INTO passport_type VALUES ('P', NULL, 'yes', 'first')",
    'DROP TABLE temple',
    // Only the order of the columns changes, so the table must stay.
    'ALTER TABLE profiles DROP COLUMN email',
    'ALTER TABLE profiles ADD COLUMN "email" TEXT',
    'CREATE TABLE given_up (key TEXT)',
    "INSERT INTO jobs (worker) VALUES ('SEND_MESSAGE')",
    "INSERT INTO cursors VALUES ('cam_arrival_movement me', 'x', 5), ('profiles me', 'x', 5)",
  ];
  await first.writeSql({ statements: former.map((sql) => ({ sql })) });

  const second = await start();
  // The column was dropped above, so finding the row by 3 shows that the value was recovered from
  // what else is stored, not just that an empty column was added.
  expect(await second.CamArrivalMovementDAO.get({ where: [['status_key', '=', 3]] })).toMatchObject([{ key: 'a', surname: 'SOK', visa_key: null }]);
  expect(await second.CamArrivalMovementDAO.get()).toHaveLength(2);
  expect([await second.CountriesDAO.get(), await second.PassportTypeDAO.get(), await second.TempleDAO.get()]).toMatchObject([
    [{ key: 'KHM', geo_id: 36 }],
    [{ key: 'P', is_default: null, order: null }],
    [],
  ]);
  // The changed table asks the server for its records again, but still counts as filled.
  expect(await second.readSql({ sql: 'SELECT pull FROM cursors' })).toEqual([{ pull: 'profiles me' }]);
  // `temple` was dropped and comes back empty, so its flag must go, or the empty table would count
  // as filled.
  expect([second.getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD'), second.getReadyPull('FETCH_TEMPLE')]).toEqual([true, false]);
  expect(await second.readSql({ sql: 'SELECT worker FROM jobs' })).toEqual([{ worker: 'SEND_MESSAGE' }]);
  await expect(second.readSql({ sql: 'SELECT 1 FROM given_up' })).rejects.toThrow('given_up');

  // When the tables are lost, their flags must be removed too.
  await second.writeSql({
    statements: (await second.readSql<{ name: string }>({ sql: "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'" })).map(
      ({ name }) => ({ sql: `DROP TABLE ${name}` }),
    ),
  });
  const third = await start();
  expect([await third.CamArrivalMovementDAO.get(), third.getReadyPull('FETCH_CAM_ARRIVAL_MOVEMENT_DOWNLOAD')]).toEqual([[], false]);
});
