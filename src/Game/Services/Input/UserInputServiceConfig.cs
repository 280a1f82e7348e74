namespace Tidemark.Game;

/// <summary>Who switches input; the usual ones where nobody is named.</summary>
public sealed class UserInputServiceConfig
{
    public ITouchesController? TouchesController { get; set; }
    public IBackButtonController? BackButtonController { get; set; }
}
