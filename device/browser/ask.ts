export interface Question {
  text: string;
  /** Label of the button that refuses; without it there is nothing to refuse. */
  cancel?: string;
  /** Asks for a text. */
  input?: boolean;
}

/** Asks what the phone's own dialogs would ask. Gives the typed text, or nothing when the user refuses. */
export async function ask(question: Question): Promise<string | undefined> {
  const { openDialog } = await import('./dialog.ts');
  return openDialog(question);
}
