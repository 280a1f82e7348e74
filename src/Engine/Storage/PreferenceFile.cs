using System.Text.Json.Serialization;

namespace Tidemark.Engine;

/// <summary>The preferences as they are written. They are sorted by type, or the float 1 would come back as a whole number.</summary>
internal sealed partial class PreferenceFile
{
    public SortedDictionary<string, int> Ints { get; set; } = new(StringComparer.Ordinal);
    public SortedDictionary<string, float> Floats { get; set; } = new(StringComparer.Ordinal);
    public SortedDictionary<string, string> Strings { get; set; } = new(StringComparer.Ordinal);

    public static PreferenceFile From(Dictionary<string, object> values)
    {
        var file = new PreferenceFile();
        foreach (var (key, value) in values)
        {
            if (value is int whole)
                file.Ints.Add(key, whole);
            else if (value is float number)
                file.Floats.Add(key, number);
            else
                file.Strings.Add(key, (string)value);
        }
        return file;
    }

    public Dictionary<string, object> ToValues()
    {
        var values = new Dictionary<string, object>();
        foreach (var (key, value) in Ints)
            values[key] = value;
        foreach (var (key, value) in Floats)
            values[key] = value;
        foreach (var (key, value) in Strings)
            values[key] = value;
        return values;
    }

    /// <summary>The code that reads and writes the file. It is made when the game is built, so that the game starts faster.</summary>
    [JsonSourceGenerationOptions(WriteIndented = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals, RespectNullableAnnotations = true)]
    [JsonSerializable(typeof(PreferenceFile))]
    public sealed partial class Format : JsonSerializerContext;
}
