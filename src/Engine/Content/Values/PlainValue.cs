using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Tidemark.Engine;

/// <summary>Reads values that are written as one text.</summary>
internal static class PlainValue
{
    private static readonly ConcurrentDictionary<Type, Func<string, object?>?> Parsers = new();

    /// <summary>The value, or null when the text is no such value.</summary>
    public static object? Parse(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(float))
            return TryReadNumber(text, out var number) ? number : null;
        if (type == typeof(double))
            return double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var precise) && double.IsFinite(precise) ? precise : null;
        if (type == typeof(bool))
            return text switch { "true" => true, "false" => false, _ => null };
        if (type == typeof(Vector2) || type == typeof(Vector3) || type == typeof(Vector4) || type == typeof(Quaternion))
            return ParseVector(type, text);
        return type.IsEnum ? ParseEnum(type, text) : Parsers.GetOrAdd(type, FindParser)?.Invoke(text);
    }

    /// <summary>Reads numbers with spaces between them. Returns how many there are, or 0 if the text is wrong.</summary>
    public static int ReadNumbers(ReadOnlySpan<char> text, Span<float> numbers)
    {
        var count = 0;
        foreach (var range in text.Split(' '))
        {
            if (text[range].IsEmpty)
                continue;
            if (count == numbers.Length || !TryReadNumber(text[range], out numbers[count++]))
                return 0;
        }
        return count;
    }

    /// <summary>What a value of the type looks like, for messages.</summary>
    public static string Describe(Type type) => type switch
    {
        _ when type == typeof(float) || type == typeof(double) => "a number",
        _ when type == typeof(int) || type == typeof(long) => "a whole number",
        _ when type == typeof(bool) => "true or false",
        _ when type == typeof(string) => "a text",
        _ when type == typeof(Vector2) => "two numbers such as '4 2'",
        _ when type == typeof(Vector3) => "three numbers such as '4 0 2'",
        _ when type == typeof(Vector4) => "four numbers such as '4 0 2 1'",
        _ when type == typeof(Quaternion) => "an angle or three angles in degrees",
        _ when type == typeof(Color) => "a colour",
        _ when type == typeof(MinMax) => "a range such as 1..3",
        _ when type == typeof(SceneObject) => "the path of an object or the name of a prefab",
        _ when ValueShapes.Of(type) == ValueShape.Reference => $"the path of {WithArticle(type.Name)} or the name of a prefab",
        _ when ContentTypes.KindOf(type) is { } kind => $"the name of {WithArticle(kind)}",
        _ => WithArticle(type.Name),
    };

    private static string WithArticle(string noun) => ("aeiou".Contains(char.ToLowerInvariant(noun[0])) ? "an " : "a ") + noun;

    private static bool TryReadNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    private static object? ParseVector(Type type, string text)
    {
        Span<float> n = stackalloc float[4];
        var count = ReadNumbers(text, n);
        if (type == typeof(Quaternion))
            return count switch { 1 => Vectors.Turn(0, n[0], 0), 3 => Vectors.Turn(n[0], n[1], n[2]), _ => null };
        if (type == typeof(Vector2))
            return count switch { 1 => new Vector2(n[0]), 2 => new Vector2(n[0], n[1]), _ => null };
        if (type == typeof(Vector3))
            return count switch { 1 => new Vector3(n[0]), 3 => new Vector3(n[0], n[1], n[2]), _ => null };
        return count switch { 1 => new Vector4(n[0]), 4 => new Vector4(n), _ => null };
    }

    private static object? ParseEnum(Type type, string text)
    {
        // Several flags are written with a space between them. Numbers are refused, since they hide what is meant.
        if (text.Length == 0 || !char.IsLetter(text[0]) || text.Contains(',') || (text.Contains(' ') && !type.IsDefined(typeof(FlagsAttribute))))
            return null;
        return Enum.TryParse(type, text.Replace(' ', ','), out var value) ? value : null;
    }

    private static Func<string, object?>? FindParser(Type type)
    {
        if (!Array.Exists(type.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IParsable<>)))
            return null;
        return typeof(PlainValue).GetMethod(nameof(ParseWith), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type).CreateDelegate<Func<string, object?>>();
    }

    private static object? ParseWith<T>(string text) where T : IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : null;
}
