using System.Reflection;

namespace Tidemark.Game;

/// <summary>Lets tools offer the possible texts of a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DropdownListAttribute : Attribute
{
    public DropdownListAttribute(params string[] strings) => Strings = strings;

    /// <param name="methodName">A public static method of the type that returns the texts.</param>
    public DropdownListAttribute(Type type, string methodName)
    {
        var method = type.GetMethod(methodName, BindingFlags.Public | BindingFlags.Static, []);
        if (method is null)
            Log.Error($"Dropdown List: Can't find method {methodName} in {type}");
        Strings = method?.Invoke(null, null) as string[];
    }

    public string[]? Strings { get; }
}
