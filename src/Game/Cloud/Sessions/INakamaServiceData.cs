namespace Tidemark.Game.Cloud;

/// <summary>What authenticators may remember until the next start. It is written together with the session.</summary>
public interface INakamaServiceData
{
    string GetString(string key, string defaultValue);
    void SetString(string key, string value);
}
