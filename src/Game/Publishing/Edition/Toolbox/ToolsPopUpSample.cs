namespace Tidemark.Game.Edition;

internal sealed class ToolsPopUpSample : IScreenSample
{
    public void Open() => ToolsPopUp.Show(new ToolsPopUp.Input());
}
