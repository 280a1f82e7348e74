namespace Tidemark.Game;

/// <summary>Asks for diamonds. From the first mission of this kind on, the save also counts each change of the player's diamonds, in every level.</summary>
public sealed class CollectDiamondResourceMissionCondition : CollectResourceMissionCondition
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Save.CollectDiamondTutorial = TutorialId;
        CurrentValue = Math.Max(CurrentValue, Save.TutorialCollectDiamondCounter);
    }
}
