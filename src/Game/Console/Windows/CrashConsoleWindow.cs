namespace Tidemark.Game;

/// <summary>Ends the game as a crash does, to test what is saved and reported then.</summary>
public sealed class CrashConsoleWindow : CustomConsoleWindow
{
    public CrashConsoleWindow()
    {
        Caption = "Crash";
        this.AddButton("Crash now").Dangerous().SetFlexibleWidth(1).AddClickHandler(static _ =>
        {
            const string Reason = "Manual-caused crash";
            Log.Error(Reason);
            World.Current.Platform.Abort(Reason);
        });
    }
}
