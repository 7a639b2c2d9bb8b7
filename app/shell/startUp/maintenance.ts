interface Maintenance {
  header: string;
  body: string;
}

/**
 * Reads the tenant's maintenance switch: JSON text that the server or a remote flag may change at
 * any time. A text that is no such record counts as off.
 */
export function maintenanceOf(text: unknown): Maintenance | undefined {
  if (typeof text !== 'string') return undefined;
  try {
    const value = JSON.parse(text.trim()) as Record<string, unknown> | null;
    if (value?.ENABLED !== true) return undefined;
    return { header: String(value.HEADER ?? ''), body: String(value.BODY ?? '') };
  } catch {
    return undefined;
  }
}
