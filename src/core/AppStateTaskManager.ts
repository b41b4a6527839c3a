import { type ApplicationState, onAppStateChange } from '../platform/appState';

/** A piece of work for the next move between foreground and background. */
export class Task {
  /** @param repeat runs at every such move, not only at the next one */
  constructor(
    readonly key: string,
    private readonly func: () => unknown,
    readonly repeat = false,
  ) {
    if (!key) throw new Error('the task key is required');
    if (!func) throw new Error('the task func is required');
    if (typeof func !== 'function') throw new Error('the task should be a function');
  }

  async exec(): Promise<void> {
    try {
      await this.func();
    } catch (error) {
      console.error('run task error', error);
    }
  }
}

type Tasks = Map<string, Task>;

/** Runs work when the application leaves the screen or comes back. Tasks wait in memory only. */
export class AppStateTaskManager {
  private static instance: AppStateTaskManager | undefined;

  static _getName(): string {
    return 'appStateTaskManager';
  }

  private readonly backgroundTasks: Tasks = new Map();
  private readonly resumeTasks: Tasks = new Map();
  private previous: ApplicationState = 'active';
  private readonly unsubscribe: () => void = () => undefined;

  constructor() {
    // biome-ignore lint/correctness/noConstructorReturn: tasks queued with one manager would not run with another
    if (AppStateTaskManager.instance) return AppStateTaskManager.instance;
    AppStateTaskManager.instance = this;
    this.unsubscribe = onAppStateChange((state) => this.onChange(state));
  }

  /** A task takes the place of a waiting one with the same key. */
  addResumeTask(task: Task): void {
    this.resumeTasks.set(task.key, task);
  }

  removeResumeTask(key: string): void {
    this.resumeTasks.delete(key);
  }

  addBackgroundTask(task: Task): void {
    this.backgroundTasks.set(task.key, task);
  }

  dispose(): void {
    this.unsubscribe();
    AppStateTaskManager.instance = undefined;
  }

  private onChange(state: ApplicationState): void {
    // iPhones pass through "inactive" on the way to either state.
    if (state === 'inactive') return;
    if (state === 'background' && this.previous === 'active') run(this.backgroundTasks);
    if (state === 'active' && this.previous === 'background') run(this.resumeTasks);
    this.previous = state;
  }
}

function run(tasks: Tasks): void {
  for (const task of [...tasks.values()]) {
    void task.exec();
    // Its work may have queued another task under the same key.
    if (!task.repeat && tasks.get(task.key) === task) tasks.delete(task.key);
  }
}
