namespace Tidemark.Game.Edition;

internal sealed class ToolsSample : IScreenSample
{
    public void Open() => ToolsPopUp.Show(new ToolsPopUp.Input());
}
