namespace Tidemark.Game;

/// <summary>A name that older saves hold for this member or enumeration value. It is read, but never written.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAlsoAsAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
