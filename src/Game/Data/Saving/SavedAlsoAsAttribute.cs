namespace Tidemark.Game;

/// <summary>An older name of this member or enumeration value. It is read, but never written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAlsoAsAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
