using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Tidemark.Game;

/// <summary>Notes when each step of the start-up came, and prints all at the end.</summary>
public sealed class BootstrapLogger : IBootstrapLogger
{
    private const int UsualLength = 4096;

    private StringBuilder? _log;
    private long _start;

    /// <summary>None in a build for players.</summary>
    public static BootstrapLogger? Current => World.Current.State<Holder>().Logger;

    public bool EnableAutostop => true;
    public bool IsRunning => _log is not null;

    // The steps before the boot scene is loaded.
    public static void EngineSubsystemRegistration() => LogStage("Engine SubsystemRegistration");
    public static void EngineAfterAssembliesLoaded() => LogStage("Engine AfterAssembliesLoaded");
    public static void EngineBeforeSplashScreen() => LogStage("Engine BeforeSplashScreen");
    public static void EngineBeforeSceneLoad() => LogStage("Engine BeforeSceneLoad");

    /// <summary>Makes and starts the logger when this is a development build.</summary>
    public static bool CheckLoggerExists()
    {
        var holder = World.Current.State<Holder>();
        if (holder.Logger is not null)
            return true;
        if (!GameSettings.Instance.IsDevelopmentBuild)
            return false;
        holder.Logger = new BootstrapLogger();
        holder.Logger.Start();
        return true;
    }

    public void Start()
    {
        if (IsRunning)
            return;
        _log = new StringBuilder(UsualLength);
        _log.Append(nameof(BootstrapLogger)).Append('\n');
        _start = Stopwatch.GetTimestamp();
        Log("Log started");
    }

    public void Log(string message) => _log?.Append(CultureInfo.InvariantCulture, $"[{Stopwatch.GetElapsedTime(_start):c}]: {message}\n");

    public void Stop()
    {
        if (!IsRunning)
            return;
        Log("Done.");
        Engine.Log.Info(_log!.ToString());
        _log = null;
    }

    private static void LogStage(string stage)
    {
        if (CheckLoggerExists())
            Current!.Log(stage);
    }

    private sealed class Holder
    {
        public BootstrapLogger? Logger { get; set; }
    }
}
