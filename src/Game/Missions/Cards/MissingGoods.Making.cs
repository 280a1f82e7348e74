namespace Tidemark.Game;

// Also counts the raw goods from which a mill makes what the mission asks for. Else the player would wonder why the arrow leads him to more and more of them.
public sealed partial class MissingGoods
{
    private const float SourceRoom = 140;                   // units by which the card grows for the number of raw goods
    private const float SourceWidth = 190;                  // units by which the number of raw goods shortens the bar

    [Authored] private MissingCounter _source = null!;

    private bool _isMade;                                   // a mill makes the mission's goods from raw goods that can simply be gathered

    private float BarWidth => _source.SceneObject.IsActive ? _usualBar - SourceWidth : _usualBar;

    /// <summary>
    /// Counts the raw goods that the hero carries or has brought. What the mill has used still counts, or the number would fall while the mill works.
    /// </summary>
    private void CountSource(Guide guide)
    {
        var goods = guide.Price.Count == 0 ? _task as CollectResourceMissionCondition : null;
        var mill = goods is null ? null : Mills.Find(goods.ResourceType);
        var source = mill?.SourceResourceTypes[0] ?? ResourceType.None;
        // Raw goods that another mill makes can't simply be gathered.
        _isMade = mill is { TakesGoods: true } && Mills.Find(source) is null;
        var lacking = _isMade ? mill!.CountLacking(source, goods!.CountMissing(goods.ResourceType)) : 0;
        _source.SceneObject.SetActive(lacking > 0);
        if (lacking <= 0)
            return;
        var all = mill!.CountSources(goods!.TargetValue);
        _source.Show(source, Math.Max(all - Math.Max(lacking - GameSaveData.Current.Backpack.GetResource(source), 0), 0), all);
    }
}
