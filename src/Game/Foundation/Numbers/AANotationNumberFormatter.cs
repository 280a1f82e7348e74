using System.Globalization;

namespace Tidemark.Game;

/// <summary>Writes 1234 as 1.2K, rounded down.</summary>
public sealed class AANotationNumberFormatter : BaseNumberFormatter
{
    private const string Units = "KMBT";

    public static AANotationNumberFormatter Default { get; } = new();

    public int FractionalDigits { get; init; } = 1;
    public bool UpperCase { get; init; } = true;

    public override string FormatNumber(double value, int fractionalDigits = -1) => FormatNumber(value, fractionalDigits, UpperCase);

    public string FormatNumber(double value, int fractionalDigits, bool upperCase)
    {
        if (Math.Abs(value) < 1)
            return "0";
        var (number, thousands) = Split(value);
        var digits = (decimal)Math.Pow(10, fractionalDigits < 0 ? FractionalDigits : fractionalDigits);
        number = decimal.Floor(number * digits) / digits;
        var unit = UnitOf(thousands);
        return number.ToString("0.############", CultureInfo.CurrentCulture) + (upperCase ? unit : unit.ToLowerInvariant());
    }

    /// <summary>The number in front of the unit, and how many times it was divided by a thousand.</summary>
    private static (decimal Number, int Thousands) Split(double value)
    {
        // Uses the decimal digits: 1.13 has no exact binary form, so a calculation would lose its last digit.
        var text = value.ToString("R", CultureInfo.InvariantCulture);
        var end = text.IndexOf('E');
        var number = decimal.Parse(end < 0 ? text : text.AsSpan(0, end), CultureInfo.InvariantCulture);
        var power = end < 0 ? 0 : int.Parse(text.AsSpan(end + 1), CultureInfo.InvariantCulture);
        var thousands = power / 3;
        for (var rest = power % 3; rest > 0; rest--)
            number *= 10;
        for (; Math.Abs(number) >= 1000; thousands++)
            number /= 1000;
        return (number, thousands);
    }

    private static string UnitOf(int thousands)
    {
        if (thousands <= Units.Length)
            return thousands == 0 ? "" : Units.Substring(thousands - 1, 1);
        var pair = thousands - Units.Length - 1;
        return $"{(char)('A' + pair / 26)}{(char)('A' + pair % 26)}";
    }
}
