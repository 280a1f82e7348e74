using System.Diagnostics;

namespace Tidemark.Game;

/// <summary>Messages for tools in which levels are built. The game leaves them out.</summary>
public static class EditorDebug
{
    [Conditional("EDITOR")]
    public static void Log(object message) => Engine.Log.Info($"{message}");

    [Conditional("EDITOR")]
    public static void LogWarning(object message) => Engine.Log.Warning($"{message}");

    [Conditional("EDITOR")]
    public static void LogError(object message) => Engine.Log.Error($"{message}");
}
