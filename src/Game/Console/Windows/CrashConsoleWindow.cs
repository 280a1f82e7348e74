namespace Tidemark.Game;

/// <summary>Shows what is left of a game that ends without a warning.</summary>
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
