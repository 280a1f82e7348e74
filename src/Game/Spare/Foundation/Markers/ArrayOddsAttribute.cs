namespace Tidemark.Game;

/// <summary>Lets tools show a list of weights as chances.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ArrayOddsAttribute(string totalWeightProperty, string? customLabel = null, bool useNumeration = false, bool isHumanReadableNumeration = false) : Attribute
{
    public string TotalWeightProperty { get; } = totalWeightProperty;
    public string? CustomLabel { get; } = customLabel;
    public bool UseNumeration { get; } = useNumeration;

    /// <summary>Whether the numbers begin with 1.</summary>
    public bool IsHumanReadableNumeration { get; } = isHumanReadableNumeration;
}
