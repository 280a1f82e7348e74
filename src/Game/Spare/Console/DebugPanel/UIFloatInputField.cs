using System.Globalization;

namespace Tidemark.Game;

/// <summary>A field for a number with a point or a comma.</summary>
public sealed class UIFloatInputField : UIInputField<float>
{
    protected override string Align(string text) =>
        CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator == "," ? text.Replace('.', ',') : text.Replace(',', '.');
}
