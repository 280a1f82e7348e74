namespace Tidemark.Game;

/// <summary>Lets tools lock or hide a field that has no effect at the moment.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AvailableIfAttribute : Attribute
{
    public AvailableIfAttribute(bool isAvailable, bool hide = false) => (IsAvailable, Hide) = (isAvailable, hide);

    /// <param name="propertyName">A switch on the same object.</param>
    /// <param name="invert">Whether the switch must be off.</param>
    /// <param name="hide">Whether the field is hidden instead of locked.</param>
    public AvailableIfAttribute(string propertyName, bool invert = false, bool hide = false) => (PropertyName, Invert, Hide) = (propertyName, invert, hide);

    public bool IsAvailable { get; }
    public string? PropertyName { get; }
    public bool Invert { get; }
    public bool Hide { get; }
}
