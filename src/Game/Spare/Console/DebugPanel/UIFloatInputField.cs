using System.Globalization;

namespace Tidemark.Game;

/// <summary>A field for a number that may have a fraction: 1.5 and 1,5 mean the same.</summary>
public sealed class UIFloatInputField : UIInputField<float>
{
    protected override string Align(string text) =>
        CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator == "," ? text.Replace('.', ',') : text.Replace(',', '.');
}
