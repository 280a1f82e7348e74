namespace Tidemark.Game;

/// <summary>Asks for holes to be dug, whatever lies in them.</summary>
public sealed class DigHoleMissionCondition : MissionCondition
{
    private GameSaveData? _save;
    private int _total;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => DigHoleMissionLogic.FindNearest()?.Transform ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _total = _save.CollectedHoleCount;
        _save.HoleCollected += Count;
        Count();
    }

    protected override void OnDeInitialize()
    {
        _save?.HoleCollected -= Count;
        _save = null;
    }

    private void Count()
    {
        var (total, before) = (_save!.CollectedHoleCount, _total);
        _total = total;
        if (!IgnorePreviousReachedTarget)
            CurrentValue = UseCachedState ? Math.Max(CurrentValue, total) : total;
        else if (total > before)
            CurrentValue += total - before;
        if (total > before)
            UpdateHintArrow();
    }
}
