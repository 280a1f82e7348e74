using System.Numerics;

namespace Tidemark.Game;

// Scrolls the column of goods when it is too long for the HUD.
public sealed partial class LevelResourceCountersHandler
{
    private const float ReadTime = 2;                                           // seconds that the column stays at a counter before it goes to the next one
    private const float Patience = 3;                                           // seconds for which the column rests before it goes back to the goods that the mission asks for
    private const float Settling = 0.2f;                                        // in each tick the column goes this part of the way to the nearest whole row

    private readonly Dictionary<ResourceIndicator, double> _gainedAt = [];
    private ResourceIndicator? _news;                                           // the counter to which the column scrolls next
    private double _readUntil;
    private double _quietFrom;                                                  // when the column may go back to what the mission asks for

    protected override void OnUpdate()
    {
        if (!_scroll.IsVertical)
        {
            _news = null;
            return;
        }
        var now = World.Clock.UnscaledTime;
        if (_scroll.IsAtRest)
            SettleOnRow();
        else
            _quietFrom = now + Patience;
        if (_scroll.IsDragging || now < _readUntil)
            return;
        if (_news is not null)
        {
            if (TryShow(_news))
                _readUntil = now + ReadTime;
            _news = null;
        }
        else if (now >= _quietFrom)
        {
            ShowWanted();
            _quietFrom = now + Patience;
        }
    }

    /// <summary>Moves the column to a whole row, so that no counter is cut off at the edges.</summary>
    private void SettleOnRow()
    {
        var place = _contentRoot.Position;
        var way = MathF.Round(place.Y / _rowHeight) * _rowHeight - place.Y;
        if (way != 0)
            _contentRoot.Position = place with { Y = place.Y + (MathF.Abs(way) < 1 ? way : way * Settling) };
        // At the end of the column the arrow points back up.
        var isAtEnd = place.Y + _scroll.Viewport.Size.Y > _contentRoot.Rect.Height - _rowHeight / 2;
        _more.Transform.LocalScale = new Vector3(1, isAtEnd ? -1 : 1, 1);
    }

    /// <summary>Scrolls to the goods that the mission asks for.</summary>
    private void ShowWanted()
    {
        if (_counters.Find(IsWanted) is not { } first || TryShow(first))
            return;
        var last = _counters.FindLast(IsWanted)!;
        if (first.Transform.LocalPosition.Y - last.Transform.LocalPosition.Y < _scroll.Viewport.Size.Y - _rowHeight / 2)
            TryShow(last);
    }

    private static bool IsWanted(ResourceIndicator counter) => counter.SceneObject.IsActive && Needs.Of(counter.ResourceType).IsAskedFor;

    /// <returns>Whether the column had to scroll there.</returns>
    private bool TryShow(ResourceIndicator counter)
    {
        var row = counter.GetComponent<Box>()!;
        World.Ui.Layout(_contentRoot);
        if (_scroll.Shows(row))
            return false;
        _scroll.Show(row, glides: true);
        return true;
    }

    /// <summary>Whether the column should scroll to a counter that has just gone up. A steady stream of other goods must not draw the column away from the mission's goods.</summary>
    private bool IsNews(ResourceIndicator counter)
    {
        var now = World.Clock.UnscaledTime;
        var isStream = _gainedAt.TryGetValue(counter, out var last) && now - last < Patience;
        _gainedAt[counter] = now;
        return IsWanted(counter) || (_news is null || !IsWanted(_news)) && !(isStream && _counters.Exists(IsWanted));
    }
}
