namespace Tidemark.Game.Cloud;

/// <summary>Values that authenticators keep until the next start. They are written together with the session.</summary>
public interface INakamaServiceData
{
    string GetString(string key, string defaultValue);
    void SetString(string key, string value);
}
