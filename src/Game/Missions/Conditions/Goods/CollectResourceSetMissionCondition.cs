namespace Tidemark.Game;

/// <summary>Asks for goods of several kinds together.</summary>
public class CollectResourceSetMissionCondition : ResourceSetMissionCondition
{
    private int _total;

    /// <summary>Whether the backpack is full. Finds, such as fossils, take no room there.</summary>
    public override bool LacksRoom => Save.IsStorageFull(ResourceStorage.PlayerStorageName) && ResourceTypes.Any(Save.Backpack.TakesPlace);

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        defaultTarget ?? Follow(present => Nearest.Fish(ResourceTypes, present));

    protected override void OnInitialize()
    {
        _total = GetTotal();
        Count(isGain: true);
        if (!WasPerformed)
            Watch();
    }

    protected override void OnTotalChanged(string placement) => Count(isGain: !AnalyticsHelper.IgnorePlacements.Contains(placement));

    /// <param name="isGain">False for goods that the player already had and only moved.</param>
    private void Count(bool isGain)
    {
        var (total, before) = (GetTotal(), _total);
        _total = total;
        if (!isGain)
            return;
        if (!IgnorePreviousReachedTarget)
            CurrentValue = UseCachedState ? Math.Max(CurrentValue, total) : total;
        else if (total > before)
            CurrentValue += total - before;
    }
}
