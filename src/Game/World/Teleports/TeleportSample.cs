namespace Tidemark.Game;

internal sealed class TeleportSample : IScreenSample
{
    public void Open() => TeleportScreen.Show(new TeleportScreen.Parameters("Princess_Island", "landing"));
}
