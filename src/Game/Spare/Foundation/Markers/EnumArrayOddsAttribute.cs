namespace Tidemark.Game;

/// <summary>As <see cref="EnumArrayAttribute"/>, for a list of weights.</summary>
public sealed class EnumArrayOddsAttribute(Type enumType, string totalWeightProperty) : EnumArrayAttribute(enumType)
{
    public string TotalWeightProperty { get; } = totalWeightProperty;
}
