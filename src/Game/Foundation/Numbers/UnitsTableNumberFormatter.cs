using System.Globalization;

namespace Tidemark.Game;

/// <summary>Writes numbers with a unit from a table, such as 1500 as 1.5k.</summary>
public class UnitsTableNumberFormatter(params IEnumerable<UnitsTableRecord> table) : BaseNumberFormatter
{
    private readonly UnitsTableRecord[] _table = [.. table.OrderBy(unit => unit.DecimalMultiplier)];

    public int FractionalDigits { get; set; } = 3;

    public override string FormatNumber(double value, int fractionalDigits = -1)
    {
        if (FindUnit(Math.Abs(value)) is not { } unit)
            return value.ToString(CultureInfo.CurrentCulture);
        var number = Math.Round(value / unit.DecimalMultiplier, fractionalDigits < 0 ? FractionalDigits : fractionalDigits);
        return number.ToString(CultureInfo.CurrentCulture) + unit.Symbol;
    }

    private UnitsTableRecord? FindUnit(double size)
    {
        // Numbers below one only get small units, all others only large ones.
        var isPart = size is > 0 and < 1;
        UnitsTableRecord? found = null;
        foreach (var unit in _table)
        {
            if (unit.DecimalMultiplier < 1 == isPart && (unit.DecimalMultiplier <= size || (isPart && found is null)))
                found = unit;
        }
        return found;
    }
}
