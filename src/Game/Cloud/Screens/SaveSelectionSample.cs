namespace Tidemark.Game;

internal sealed class SaveSelectionSample : IScreenSample
{
    public void Open()
    {
        var now = World.Current.Clock.UtcNow;
        SaveSelectionScreen.Show(new SaveSelectionScreen.Input(new SavePreview.Data(IsCloud: false, IslandLevel: 5, now), new SavePreview.Data(IsCloud: true, IslandLevel: 7, now.AddDays(-2))));
    }
}
