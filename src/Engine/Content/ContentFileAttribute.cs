namespace Tidemark.Engine;

/// <summary>
/// Objects of this class are described by files of their own, <c>Name.kind.yaml</c>. Fields of the type take the file's
/// name, and all of them share the one object.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentFileAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}
