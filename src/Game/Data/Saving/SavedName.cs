using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Tidemark.Game;

/// <summary>Finds an enumeration value by its name, by a name from older saves, or by its number.</summary>
public static class SavedName
{
    /// <summary>Remembered, as a big save contains thousands of such names.</summary>
    private static readonly ConcurrentDictionary<Type, Dictionary<string, object>> Known = new();

    public static bool TryParse<T>(string text, out T value) where T : struct, Enum
    {
        var isKnown = TryParse(typeof(T), text, out var found);
        value = isKnown ? (T)found! : default;
        return isKnown;
    }

    public static bool TryParse(Type type, string text, [NotNullWhen(true)] out object? value)
    {
        if (Known.GetOrAdd(type, ReadNames).TryGetValue(text, out value))
            return true;
        return Enum.TryParse(type, text, out value) && (type.IsDefined(typeof(FlagsAttribute)) || Enum.IsDefined(type, value));
    }

    private static Dictionary<string, object> ReadNames(Type type)
    {
        var names = new Dictionary<string, object>();
        foreach (var member in type.GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            var value = member.GetValue(null)!;
            names.Add(member.Name, value);
            if (member.GetCustomAttribute<SavedAlsoAsAttribute>() is { } older)
                names.Add(older.Name, value);
        }
        return names;
    }
}
