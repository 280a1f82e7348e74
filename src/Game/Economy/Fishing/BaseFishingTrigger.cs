namespace Tidemark.Game;

/// <summary>The reach of a fisher. It catches one fish at a time.</summary>
public abstract class BaseFishingTrigger : BaseTriggerView<FishResource>
{
    [Authored] private ResourceCollector _resourceCollector = null!;

    protected CharacterAnimator? Animator => _resourceCollector.Animator;

    protected override bool IsValid(FishResource target)
    {
        var save = GameSaveData.Current;
        return base.IsValid(target) && save.GetLevel(UpgradeType.FishingRod) > 0 && save.FisherLevel >= target.Level && _resourceCollector.IsValidTarget(target.Resource);
    }

    protected override void OnBeginInteraction(FishResource target)
    {
        _resourceCollector.OnBeginInteraction(target.Resource);
        target.BeginFishing(_resourceCollector);
    }

    protected override void OnEndInteraction(FishResource target)
    {
        _resourceCollector.OnEndInteraction(target.Resource);
        target.EndFishing(_resourceCollector);
    }
}
