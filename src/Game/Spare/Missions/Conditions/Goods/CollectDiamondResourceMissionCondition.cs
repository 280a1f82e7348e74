namespace Tidemark.Game;

/// <summary>Asks for diamonds. From its first mission on the save counts them too, wherever they are found.</summary>
public sealed class CollectDiamondResourceMissionCondition : CollectResourceMissionCondition
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Save.CollectDiamondTutorial = TutorialId;
        CurrentValue = Math.Max(CurrentValue, Save.TutorialCollectDiamondCounter);
    }
}
