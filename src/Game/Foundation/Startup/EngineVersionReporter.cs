namespace Tidemark.Game;

public sealed class EngineVersionReporter : IVersionReporter
{
    public string Title => "Engine";
    public string Version => typeof(World).Assembly.GetName().Version?.ToString() ?? "";
}
