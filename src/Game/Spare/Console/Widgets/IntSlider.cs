using System.Globalization;

namespace Tidemark.Game;

public sealed class IntSlider : SliderBase<IntSlider, int>
{
    public IntSlider() => IntegersOnly = true;

    protected override int ConvertFloatToValue(float value) => (int)value;
    protected override float ConvertValueToFloat(int value) => value;
    protected override string ConvertValueToString(int value) => value.ToString(CultureInfo.CurrentCulture);
}
