using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Windows;

/// <summary>Lets the game save and end properly when the terminal or the system asks it to stop.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _signals;

    public EndSignals(IWindow window)
    {
        _signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Quit))];

        void Quit(PosixSignalContext asked)
        {
            asked.Cancel = true;
            window.Quit();
        }
    }

    public void Dispose() => Array.ForEach(_signals, signal => signal.Dispose());
}
