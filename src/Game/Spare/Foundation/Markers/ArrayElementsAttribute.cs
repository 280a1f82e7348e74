namespace Tidemark.Game;

/// <summary>Lets tools title each element of a list by one of its members.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ArrayElementsAttribute(string titleVariableName) : Attribute
{
    public string TitleVariableName { get; } = titleVariableName;
}
