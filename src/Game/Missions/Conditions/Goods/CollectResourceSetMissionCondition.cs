namespace Tidemark.Game;

/// <summary>Asks for a number of goods, which may be of several kinds.</summary>
public class CollectResourceSetMissionCondition : ResourceSetMissionCondition
{
    private int _total;

    /// <summary>Whether the backpack is full. That does not matter for goods that take no room in it, for example fossils.</summary>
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
