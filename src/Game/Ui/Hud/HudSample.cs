namespace Tidemark.Game;

internal sealed class HudSample : IScreenSample
{
    // The stage of all samples shows it already.
    public void Open() { }
}
