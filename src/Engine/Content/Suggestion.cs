namespace Tidemark.Engine;

/// <summary>Finds the name that a mistyped one was probably meant to be.</summary>
public static class Suggestion
{
    /// <summary>" Did you mean 'x'?" with a space before it, or nothing.</summary>
    public static string For(string? written, IEnumerable<string> known, string prefix = "") =>
        written is not null && Closest(written, known) is { } name ? $" Did you mean '{prefix}{name}'?" : "";

    /// <summary>The most similar name; none if all differ much.</summary>
    public static string? Closest(string written, IEnumerable<string> known)
    {
        string? best = null;
        var limit = Math.Max(1, written.Length / 3) + 1;
        foreach (var name in known)
        {
            var slips = string.Equals(name, written, StringComparison.OrdinalIgnoreCase) ? 0 : CountSlips(written, name, limit);
            if (slips >= limit)
                continue;
            limit = slips;
            best = name;
        }
        return best;
    }

    /// <summary>How many letters were changed, added, dropped or swapped with their neighbour; the case does not count.</summary>
    private static int CountSlips(string a, string b, int limit)
    {
        if (Math.Abs(a.Length - b.Length) >= limit)
            return limit;
        var slips = new int[a.Length + 1, b.Length + 1];
        for (var i = 0; i <= a.Length; i++)
            slips[i, 0] = i;
        for (var j = 0; j <= b.Length; j++)
            slips[0, j] = j;
        for (var i = 1; i <= a.Length; i++)
        {
            for (var j = 1; j <= b.Length; j++)
            {
                var changed = AreAlike(a[i - 1], b[j - 1]) ? 0 : 1;
                slips[i, j] = Math.Min(Math.Min(slips[i - 1, j], slips[i, j - 1]) + 1, slips[i - 1, j - 1] + changed);
                if (i > 1 && j > 1 && AreAlike(a[i - 1], b[j - 2]) && AreAlike(a[i - 2], b[j - 1]))
                    slips[i, j] = Math.Min(slips[i, j], slips[i - 2, j - 2] + 1);
            }
        }
        return slips[a.Length, b.Length];

        static bool AreAlike(char x, char y) => char.ToLowerInvariant(x) == char.ToLowerInvariant(y);
    }
}
