using System.Globalization;

namespace Tidemark.Game;

/// <summary>A way to write numbers. In a composite format <c>N2</c> asks for at most two decimals.</summary>
public abstract class BaseNumberFormatter : IFormatProvider, ICustomFormatter
{
    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (format is null || !format.StartsWith('N'))
            return HandleOtherFormats(format, arg);
        var digits = int.TryParse(format.AsSpan(1), CultureInfo.InvariantCulture, out var asked) ? asked : -1;
        ArgumentNullException.ThrowIfNull(arg);
        return arg is short or ushort or int or uint or long or ulong or float or double
            ? FormatNumber(Convert.ToDouble(arg, CultureInfo.InvariantCulture), digits)
            : throw new NotSupportedException($"The type '{arg.GetType().Name}' is not supported.");
    }

    /// <param name="fractionalDigits">The highest number of decimals; -1 takes the formatter's default.</param>
    public abstract string FormatNumber(double value, int fractionalDigits = -1);

    private static string HandleOtherFormats(string? format, object? arg) =>
        arg is IFormattable formattable ? formattable.ToString(format, CultureInfo.CurrentCulture) : arg?.ToString() ?? "";
}
