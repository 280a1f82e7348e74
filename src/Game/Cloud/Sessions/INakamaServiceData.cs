namespace Tidemark.Game.Cloud;

/// <summary>Values that authenticators keep for later starts. They are written together with the session, and deleted when the player signs out.</summary>
public interface INakamaServiceData
{
    string GetString(string key, string defaultValue);
    void SetString(string key, string value);
}
