namespace Tidemark.Game;

/// <summary>Asks for diamonds.</summary>
public sealed class CollectDiamondResourceMissionCondition : CollectResourceMissionCondition
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Save.CollectDiamondTutorial = TutorialId;
        CurrentValue = Math.Max(CurrentValue, Save.TutorialCollectDiamondCounter);
    }
}
