namespace Tidemark.Game;

/// <summary>Lets tools name the elements of a list after the values of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EnumArrayAttribute(Type enumType) : Attribute
{
    public Type EnumType { get; } = enumType;
}
