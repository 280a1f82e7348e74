namespace Tidemark.Engine;

/// <summary>Objects of this class are described by files of their own, <c>Name.kind.yaml</c>. Other content refers to them by name.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ContentFileAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}
