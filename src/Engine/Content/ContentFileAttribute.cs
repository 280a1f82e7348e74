namespace Tidemark.Engine;

/// <summary>
/// Objects of this class are described by files of their own, <c>Name.kind.yaml</c>. Where content sets a field of this type, it gives a
/// file's name. All fields that name the same file share one object.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentFileAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}
