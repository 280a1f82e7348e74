using System.Globalization;

namespace Tidemark.Game;

public sealed class FloatSlider : SliderBase<FloatSlider, float>
{
    protected override float ConvertFloatToValue(float value) => value;
    protected override float ConvertValueToFloat(float value) => value;
    protected override string ConvertValueToString(float value) => value.ToString("0.###", CultureInfo.CurrentCulture);
}
