namespace Tidemark.Game.Tests;

public sealed class PauseScreen : PopupScreen<PauseScreen, object?, bool>
{
    protected override bool PausesGame => true;
}
