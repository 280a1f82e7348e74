namespace Tidemark.Game;

internal sealed class TheatreSample : IScreenSample
{
    public void Open() => TheatreScreen.Show(new TheatreScreen.Input(_ => { }));
}
