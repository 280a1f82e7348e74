namespace Tidemark.Game;

/// <summary>The controllers that switch the input; the usual ones if not set.</summary>
public sealed class UserInputServiceConfig
{
    public ITouchesController? TouchesController { get; set; }
    public IBackButtonController? BackButtonController { get; set; }
}
