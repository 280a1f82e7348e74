namespace Tidemark.Game.Edition;

internal sealed class ZhuDongSample : IScreenSample
{
    public void Open() => ZhuDongScreen.Show(new ZhuDongScreen.Parameters());
}
