using System.Globalization;

namespace Tidemark.Game;

/// <summary>Takes a point as well as a comma.</summary>
public sealed class UIFloatInputField : UIInputField<float>
{
    protected override string Align(string text) =>
        CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator == "," ? text.Replace('.', ',') : text.Replace(',', '.');
}
