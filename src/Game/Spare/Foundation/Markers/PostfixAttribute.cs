namespace Tidemark.Game;

/// <summary>Lets tools show a unit behind a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PostfixAttribute(string text, float width) : Attribute
{
    public string Text { get; } = text;
    public float Width { get; } = width;
}
