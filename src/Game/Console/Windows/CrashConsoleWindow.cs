namespace Tidemark.Game;

/// <summary>Ends the game without a warning, to see what is left of it.</summary>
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
