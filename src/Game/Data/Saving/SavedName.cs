using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Tidemark.Game;

/// <summary>Finds enumeration values by what a save holds: the name, a name of older saves, or the number.</summary>
public static class SavedName
{
    private static readonly ConcurrentDictionary<Type, Dictionary<string, object>> OlderNames = new();

    public static bool TryParse<T>(string text, out T value) where T : struct, Enum
    {
        var isKnown = TryParse(typeof(T), text, out var found);
        value = isKnown ? (T)found! : default;
        return isKnown;
    }

    public static bool TryParse(Type type, string text, [NotNullWhen(true)] out object? value)
    {
        if (OlderNames.GetOrAdd(type, ReadOlderNames).TryGetValue(text, out value))
            return true;
        return Enum.TryParse(type, text, out value) && (type.IsDefined(typeof(FlagsAttribute)) || Enum.IsDefined(type, value));
    }

    private static Dictionary<string, object> ReadOlderNames(Type type)
    {
        var names = new Dictionary<string, object>();
        foreach (var member in type.GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            if (member.GetCustomAttribute<SavedAlsoAsAttribute>() is { } older)
                names.Add(older.Name, member.GetValue(null)!);
        }
        return names;
    }
}
