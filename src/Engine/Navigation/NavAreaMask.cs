using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>Some of the <see cref="NavAreas"/>, as content writes them: their names with a space between.</summary>
public readonly record struct NavAreaMask(int Bits) : IParsable<NavAreaMask>
{
    public static implicit operator int(NavAreaMask mask) => mask.Bits;

    public static NavAreaMask Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var mask) ? mask : throw new FormatException($"'{s}' names no areas. There are {string.Join(", ", NavAreas.Names)}.");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out NavAreaMask result)
    {
        var (rest, bits) = ((s ?? "").Trim(), 0);
        while (rest.Length > 0)
        {
            // "Not Walkable" has a space in it, so spaces alone do not tell where a name ends.
            var name = NavAreas.Names.FirstOrDefault(name => rest == name || rest.StartsWith(name + " ", StringComparison.Ordinal));
            if (name is null)
                break;
            bits |= 1 << NavAreas.IndexOf(name);
            rest = rest[name.Length..].TrimStart();
        }
        result = new NavAreaMask(bits);
        return bits != 0 && rest.Length == 0;
    }

    public override string ToString()
    {
        var bits = Bits;
        return string.Join(' ', NavAreas.Names.Where((_, index) => (bits & 1 << index) != 0));
    }
}
