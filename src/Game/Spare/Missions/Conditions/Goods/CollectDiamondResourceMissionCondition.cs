namespace Tidemark.Game;

/// <summary>Asks for diamonds. The save counts them too while such a mission runs, wherever they are found.</summary>
public sealed class CollectDiamondResourceMissionCondition : CollectResourceMissionCondition
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Save.CollectDiamondTutorial = TutorialId;
        CurrentValue = Math.Max(CurrentValue, Save.TutorialCollectDiamondCounter);
    }
}
