namespace Tidemark.Game;

/// <summary>Takes away the speech bubble that another action has shown.</summary>
public sealed class HideMessageMissionAction : IslandAdditionalMissionAction
{
    [Authored(IsMain = true)] private ShowMessageMissionAction _showAction = null!;

    public override void Execute()
    {
        // The bubble may have gone with the level in which it was said.
        if (_showAction.Message.IsAlive())
            _showAction.Message.HideAndDestroy();
    }
}
