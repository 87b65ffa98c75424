"""What tools/alone does: its head says how to use it."""
from concurrent.futures import ThreadPoolExecutor
import json
import os
from pathlib import Path
import shlex
import subprocess
import sys

ROOT = Path(__file__).resolve().parents[1]


def read_commands(kind):
    """How each source is compiled, by its path."""
    subprocess.run([ROOT / 'tools/build', kind, 'build.ninja'], check=True)
    entries = json.loads((ROOT / 'build' / kind / 'compile_commands.json').read_text())
    return {Path(entry['file']): shlex.split(entry['command']) for entry in entries}


def find_all():
    return {source for folder in ('src', 'tests', 'bench') for source in (ROOT / folder).rglob('*.cpp')}


def find_changed():
    def ask(*question):
        return subprocess.run(['git', *question], cwd=ROOT, check=True, capture_output=True, text=True).stdout.splitlines()
    oldest = ask('rev-list', '--first-parent', '-n', '21', 'HEAD')[-1]  # a clone may hold fewer
    files = ask('diff', '--name-only', oldest) + ask('ls-files', '--others', '--exclude-standard')
    return {(ROOT / file).with_suffix('.cpp') for file in files if file.endswith(('.h', '.cpp'))} & find_all()


def compiles(source, command):
    result = subprocess.run([*command, '-fsyntax-only', '-w'], capture_output=True, text=True)
    if result.returncode:
        print(f'{source.relative_to(ROOT)} does not compile by itself:\n{result.stderr}', flush=True)
    return result.returncode == 0


def main(words):
    options = {word for word in words if word.startswith('--')}
    named = {Path(word).resolve() for word in words if word not in options}
    if options - {'--phone', '--all'} or (named and '--all' in options):
        return 'tools/alone --help tells what it takes.'
    sources = named or (find_all() if '--all' in options else find_changed())
    if '--phone' in options and not named:
        sources = {source for source in sources if ROOT / 'src' in source.parents}
    commands = read_commands('phone' if '--phone' in options else 'alone')
    if unknown := sources - commands.keys():
        return f'No sources of the build: {", ".join(map(str, sorted(unknown)))}'
    with ThreadPoolExecutor(int(os.environ.get('JOBS', os.cpu_count()))) as pool:
        results = list(pool.map(lambda source: compiles(source, commands[source]), sorted(sources)))
    print(f'sources: {len(results)}, faults: {results.count(False)}')
    return 0 if all(results) else 1


if __name__ == '__main__':
    sys.exit(main(sys.argv[1:]))
