"""What tools/damage does: its head says how to use it."""
from collections import Counter
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass, field
import os
from pathlib import Path
import random
import re
import shutil
import signal
import sqlite3
import subprocess
import sys
import tempfile

ROOT = Path(__file__).resolve().parents[1]
NUMBERS = ['0', '-1', '99999', '-99999', '2147483647', '-2147483648', '1e30', '1e-30']
LIMITS = ['prlimit', '--cpu=40:45', f'--data={3 << 30}', '--core=0']  # a busy machine makes no hang of a slow run
PATIENCE = 300  # seconds, for a robot that hangs without working


@dataclass
class Trip:
    options: list
    after: str = ''  # the trip whose saved game it goes on with
    files: set = field(default_factory=set)


def plan_trips():
    """Short ones, because a try lasts as long as its trip. A file is tried on the first few that need it."""
    trips = {order: Trip(['--levels', '2', '--order', order]) for order in ['a1s,a2aa', 'b1,a3w', 'c1j,a1', 'd2,e1af', 'f1,c2']}
    trips['level 1'] = Trip(['--levels', '2'])
    for level in range(3, 25, 2):  # the rewards between the levels, the fair, interstitials
        trips[f'level {level}'] = Trip(['--levels', '2'], after=f'level {level - 2}')
    for script in ['popups', 'lobby', 'ads', 'phone', 'devmenu']:
        trips[script] = Trip([ROOT / f'tests/robot/{script}.txt'])
    return trips


def drop_entry(text, chance):
    """A line goes with all that is indented below it, so the rest still reads well."""
    lines = text.split('\n')
    depth = lambda line: len(line) - len(line.lstrip())
    first = chance.choice([i for i, line in enumerate(lines) if line.strip()[:1] not in ('', '#')] or [0])
    end = first + 1
    while end < len(lines) and depth(lines[end]) > depth(lines[first]):
        end += 1
    return '\n'.join(lines[:first] + lines[end:]), f'loses line {first + 1}, {lines[first].strip()[:60]!r}'


def damage_text(text, chance):
    # Most are slips that leave a file readable: those get furthest.
    kind = chance.choice(['entry'] * 6 + ['field', 'number', 'other'] * 3 + ['list', 'list', 'word', 'cut', 'rubbish'])
    if kind == 'rubbish':
        return '[', 'is rubbish'
    if kind == 'cut':
        line = chance.randrange(text.count('\n') + 1)
        return '\n'.join(text.split('\n')[:line]), f'ends before line {line + 1}'
    name = r'(?<=: )[A-Z][\w/.:]+'
    pattern, replacement = {'number': (r'(?<![\w#.])-?\d+(\.\d+)?\b', chance.choice(NUMBERS)),
                            'field': (r', \w+: (\[[^][]*\]|\{[^{}]*\}|[^][{},\n]+)', ''),
                            'other': (name, chance.choice(re.findall(name, text) or ['Oops'])),
                            'word': (r'[A-Za-z_/]{3,}', 'Oops'),
                            'list': (r'\[[^][]*\]', '[]')}.get(kind, ('(?!)', ''))
    found = [one for one in re.finditer(pattern, text)
             if not re.search(r'(^|\s)# ', text[text.rfind('\n', 0, one.start()) + 1:one.start()])]
    if not found:
        return drop_entry(text, chance)
    one = chance.choice(found)
    return (text[:one.start()] + replacement + text[one.end():],
            f'{text[max(0, one.start() - 25):one.end()][:100]!r} becomes {replacement!r}')


def damage_file(file, chance):
    data = file.read_bytes()
    file.unlink()  # it is a link to the real one
    if chance.random() < 0.05:
        return 'is gone'
    if file.suffix in ('.yaml', '.glsl', '.csv', '.json', '.txt'):
        text, what = damage_text(data.decode(), chance)
        file.write_text(text)
        return what
    data = bytearray(data[:chance.choice([1, len(data) // 2, len(data), len(data)])])
    for _ in range(chance.choice([1, 20])):
        data[chance.randrange(len(data))] = chance.randrange(256)
    file.write_bytes(data)
    return 'has wrong bytes'


def damage_store(file, chance):
    with sqlite3.connect(file) as store:
        key, old = chance.choice(store.execute('SELECT key, value FROM entries ORDER BY key').fetchall())
        new = chance.choice([-1, -2**31, 2**31 - 1, 2**40, 99999, 0.5, '', '[1e999]', '{"a":', 'null', '[[]]', '{}',
                             damage_text(str(old), chance)[0]])
        store.execute('UPDATE entries SET value = ? WHERE key = ?', (new, key))
    store.close()
    return f'{key} becomes {str(new)[:80]!r}'


def fetch_save(trip, home, place):
    shutil.rmtree(place / 'save', ignore_errors=True)
    if trip.after:
        shutil.copytree(home / 'saves' / trip.after, place / 'save')


def play(trip, place, under=()):
    command = [*under, *LIMITS, place / 'robot', '--save', place / 'save', '--size', '108x192', '--film', '60', *trip.options]
    try:
        return subprocess.run(command, cwd=place, capture_output=True, text=True, errors='replace', timeout=PATIENCE)
    except subprocess.TimeoutExpired:
        return subprocess.CompletedProcess(command, -signal.SIGXCPU, '', '')


def explore(name, trip, home):
    place = home / 'whole'
    fetch_save(trip, home, place)
    # Only the main thread is watched: another one reads every file ahead.
    result = play(trip, place, under=['strace', '-e', 'trace=%file', '-o', home / 'trace'])
    if result.returncode:
        sys.exit(f'The trip "{name}" fails without any damage:\n{result.stdout[-500:]}{result.stderr[-500:]}')
    asked = set(re.findall(re.escape(f'"{place}/content/') + '([^"]+)"', (home / 'trace').read_text()))
    trip.files = {file for file in asked if (place / 'content' / file).is_file()}
    shutil.copytree(place / 'save', home / 'saves' / name)


def ending_of(result):
    if result.returncode == -signal.SIGXCPU:
        return 'FAULT: hangs'
    if result.returncode < 0:
        return f'FAULT: signal {-result.returncode}'
    if 'bad_alloc' in result.stderr:
        return 'FAULT: takes all memory'
    if result.stderr.count('\n') > 100:
        return 'FAULT: floods'
    if re.search(' stuck  (level|an ad) ', result.stdout):  # not one that only misses what its script expects
        return 'FAULT: gets stuck'
    return 'tells an error' if result.returncode else 'plays on'


def find_place(trip, place):
    """The innermost calls at the signal."""
    if not shutil.which('gdb'):
        return ''
    result = play(trip, place, under=['gdb', '-batch', '-ex', 'run', '-ex', 'backtrace 7', '--args'])
    calls = re.findall(r'^#\d+ +(?:0x\w+ in )?([^(\n]{1,90})', result.stdout, re.MULTILINE)
    return '\n    ' + ' < '.join(call.strip() for call in calls)


def try_once(seed, home, trips, files):
    chance = random.Random(seed)
    place = home / str(seed)
    shutil.copytree(home / 'whole', place, copy_function=os.link, ignore=shutil.ignore_patterns('save'))
    hits_store = chance.random() < 0.15 and 'ONLY' not in os.environ
    file = chance.choice(files)
    name = chance.choice([name for name, trip in trips.items() if trip.after] if hits_store else
                         [name for name, trip in trips.items() if file in trip.files][:4])
    what = '' if hits_store else f'{file} {damage_file(place / "content" / file, chance)}'

    def prepare_save():
        fetch_save(trips[name], home, place)
        return damage_store(place / 'save/preferences.db', random.Random(seed)) if hits_store else ''

    what += prepare_save()
    result = play(trips[name], place)
    ending = ending_of(result)
    if ending.startswith('FAULT'):
        prepare_save()
        where = find_place(trips[name], place) if result.returncode < 0 else ''
        stuck = [line for line in result.stdout.splitlines() if ' stuck ' in line]
        said = ''.join(f'\n    {line[:200]}' for line in result.stderr.splitlines()[:2] + stuck[:1])
        print(f'seed {seed} {ending}, on the trip "{name}": {what}{said}{where}', flush=True)
    shutil.rmtree(place)
    return ending


def main(robot, tries='100', first_seed='1'):
    if not shutil.which('strace'):
        return 'Please install strace first.'
    with tempfile.TemporaryDirectory() as folder:
        home = Path(folder).resolve()
        shutil.copytree(ROOT / 'content', home / 'whole/content')
        shutil.copy(robot, home / 'whole/robot')  # it finds the content beside itself
        trips = plan_trips()
        for name, trip in trips.items():
            explore(name, trip, home)
        files = sorted({file for trip in trips.values() for file in trip.files if re.search(os.environ.get('ONLY', ''), file)})
        print(f'files in use: {len(files)}', flush=True)
        # People's slips are in what they write, and the more of them the longer it is.
        for file in [file for file in files if file.endswith('.yaml')]:
            files += [file] * min(20, 1 + (ROOT / 'content' / file).stat().st_size // 400)
        with ThreadPoolExecutor(int(os.environ.get('JOBS', os.cpu_count()))) as pool:
            seeds = range(int(first_seed), int(first_seed) + int(tries))
            endings = Counter(pool.map(lambda seed: try_once(seed, home, trips, files), seeds))
    faults = sum(count for ending, count in endings.items() if ending.startswith('FAULT'))
    print(', '.join(f'{ending}: {count}' for ending, count in endings.most_common()))
    print(f'damages: {tries}, faults: {faults}')
    return 1 if faults else 0


if __name__ == '__main__':
    sys.exit(main(*sys.argv[1:]) if 1 < len(sys.argv) < 5 else 'tools/damage --help tells what it takes.')
