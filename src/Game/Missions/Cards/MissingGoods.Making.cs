namespace Tidemark.Game;

// What a mill still lacks for the goods that the mission asks for. Else he would wonder why he is led to more of it: one may take two.
public sealed partial class MissingGoods
{
    private const float SourceRoom = 140;                   // by which the card grows for that
    private const float SourceWidth = 190;                  // which the bar leaves to it

    [Authored] private MissingCounter _source = null!;

    private bool _isMade;                                   // of what he brings; the card keeps its size when the mill has all

    private float BarWidth => _source.SceneObject.IsActive ? _usualBar - SourceWidth : _usualBar;

    /// <summary>What he has brought still counts, also when it has been made into something: so the number only grows while he works for it.</summary>
    private void CountSource(Guide guide)
    {
        var goods = guide.Price.Count == 0 ? _task as CollectResourceMissionCondition : null;
        var mill = goods is null ? null : Mills.Find(goods.ResourceType) as ResourceProcessingFactory;
        var source = mill?.SourceResourceTypes[0] ?? ResourceType.None;
        // What another mill makes he can't simply gather.
        _isMade = mill is { TakesGoods: true } && Mills.Find(source) is null;
        var lacking = _isMade ? mill!.CountLacking(goods!.CountMissing(goods.ResourceType)) : 0;
        _source.SceneObject.SetActive(lacking > 0);
        if (lacking <= 0)
            return;
        var all = mill!.CountSources(goods!.TargetValue);
        _source.Show(source, Math.Max(all - Math.Max(lacking - GameSaveData.Current.Backpack.GetResource(source), 0), 0), all);
    }
}
