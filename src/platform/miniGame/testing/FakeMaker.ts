type Callback = (answer: unknown) => void;

/** The maker's script in the page: knows one player and notes what it is told. */
export class FakeMaker {
  readonly reports: { name: string; report: unknown }[] = [];
  readonly answers: Record<string, unknown> = {
    getVoskUserInfo: { code: 1, err_code: 1, result: { user: { openid: 'anna', token: 'key', sign: 'seal' } } },
  };
  /** Gives every answer twice. */
  isCareless = false;
  private readonly services = new Proxy(
    {},
    {
      get:
        (_, name: string) =>
        (...given: unknown[]) => {
          this.reports.push({ name, report: given[0] });
          const answer = given.find((value) => typeof value === 'function') as Callback | undefined;
          const say = () => answer?.(this.answers[name] ?? { code: 1 });
          queueMicrotask(say);
          if (this.isCareless) queueMicrotask(say);
        },
    },
  );

  getVosk(): object {
    return this.services;
  }

  /** The kinds of advertisement reports, in their order. */
  adverts(): string[] {
    const adverts = this.reports.filter(({ name }) => name === 'advertisement');
    return adverts.map(({ report }) => (report as { ad_type: string }).ad_type);
  }
}
