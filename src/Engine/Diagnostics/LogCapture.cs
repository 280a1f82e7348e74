namespace Tidemark.Engine;

/// <summary>Collects what a test writes to the log. It leaves out what other threads write, since other tests run at the same time.</summary>
public sealed class LogCapture : IDisposable
{
    private readonly Thread _thread = Thread.CurrentThread;
    private readonly List<(LogLevel Level, string Message)> _entries = [];

    public LogCapture() => Log.Written += OnWritten;

    public IReadOnlyList<(LogLevel Level, string Message)> Entries => _entries;
    public IEnumerable<string> Errors => Of(LogLevel.Error);
    public IEnumerable<string> Warnings => Of(LogLevel.Warning);

    public void Dispose() => Log.Written -= OnWritten;

    private IEnumerable<string> Of(LogLevel level) => _entries.Where(entry => entry.Level == level).Select(entry => entry.Message);

    private void OnWritten(LogLevel level, string message, Exception? exception)
    {
        if (Thread.CurrentThread == _thread)
            _entries.Add((level, message));
    }
}
