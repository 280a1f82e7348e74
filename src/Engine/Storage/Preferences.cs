using System.Text.Json;

namespace Tidemark.Engine;

/// <summary>Small values that are kept when the game ends. <see cref="Flush"/> writes them to the disk.</summary>
public sealed class Preferences(FileStore files)
{
    private const string FileName = "preferences.json";
    private Dictionary<string, object>? _values;
    private bool _hasChanged;
    private bool _isUnreadable;                 // the old file could not be read, and must not be overwritten

    private Dictionary<string, object> Values => _values ??= Load();

    public bool Has(string key) => Values.ContainsKey(key);
    public int GetInt(string key, int otherwise = 0) => Values.TryGetValue(key, out var value) && value is int number ? number : otherwise;
    public float GetFloat(string key, float otherwise = 0) => Values.TryGetValue(key, out var value) && value is float number ? number : otherwise;
    public string GetString(string key, string otherwise = "") => Values.TryGetValue(key, out var value) && value is string text ? text : otherwise;

    public void Set(string key, int value) => Keep(key, value);
    public void Set(string key, float value) => Keep(key, value);
    public void Set(string key, string value) => Keep(key, value);

    public void Delete(string key) => _hasChanged |= Values.Remove(key);

    public void DeleteAll()
    {
        _hasChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes the changes. After a failure, the next call tries again.</summary>
    public void Flush()
    {
        if (!_hasChanged)
            return;
        try
        {
            if (_isUnreadable && files.Exists(FileName))
                files.SetAside(FileName);
            _isUnreadable = false;
            // Purchases are kept here too, so only this user may read the file.
            files.Replace(FileName, JsonSerializer.SerializeToUtf8Bytes(PreferenceFile.From(Values), PreferenceFile.Format.Default.PreferenceFile), isPrivate: true);
            _hasChanged = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The preferences could not be written.", error);
        }
    }

    private static Dictionary<string, object> Parse(ReadOnlySpan<byte> written) =>
        (JsonSerializer.Deserialize(written, PreferenceFile.Format.Default.PreferenceFile) ?? throw new JsonException("The file is empty.")).ToValues();

    private void Keep(string key, object value)
    {
        if (Values.TryGetValue(key, out var present) && present.Equals(value))
            return;
        Values[key] = value;
        _hasChanged = true;
    }

    private Dictionary<string, object> Load()
    {
        try
        {
            return files.Read(FileName) is { } written ? Parse(written) : [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("The preferences cannot be read. New ones begin, and the old file is kept beside them.", error);
            _isUnreadable = true;
            return [];
        }
    }
}
