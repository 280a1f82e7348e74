using System.Text;
using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Records what happens in the game, for developers. The file grows from run to run.</summary>
public sealed class GameEventLog : PolymorphicComponentSingleton<GameEventLog>
{
    public const string Folder = "AppData";
    public static readonly string FileName = Path.Combine(Folder, "GameEventLog.json");

    private List<GameEventDescriptor>? _log;

    public static void Log(GameEventType type, string? id, string? data = "")
    {
        if (GameSettings.Instance.GameAnalyticsLog)
            GetInstance<GameEventLog>()!.GetLog().Add(GameEventDescriptor.Create(type, GameSurroundings.Current.CurrentMissionLevel, id, data));
    }

    /// <summary>The entries of a file; none if it is missing or broken.</summary>
    public static List<GameEventDescriptor> LoadLog(string fileName)
    {
        try
        {
            if (World.Current.Files.Read(fileName) is { } written && JsonConvert.DeserializeObject<List<GameEventDescriptor>>(Encoding.UTF8.GetString(written)) is { } known)
                return known;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Engine.Log.Error($"The event log '{fileName}' cannot be read; a new one begins.", error);
        }
        return [];
    }

    public List<GameEventDescriptor> GetLog() => _log ??= LoadLog(FileName);

    protected override void OnDestroyed()
    {
        if (_log is null)
            return;
        try
        {
            World.Files.Replace(FileName, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(_log, Formatting.Indented)));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Error("The event log could not be written.", error);
        }
    }
}
