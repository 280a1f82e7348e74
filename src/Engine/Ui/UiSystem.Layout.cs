namespace Tidemark.Engine;

public sealed partial class UiSystem
{
    /// <summary>Layouts mostly settle after a few rounds. Without this limit, two layouts that keep changing each other would never end.</summary>
    private const int MostRounds = 8;

    private static readonly Comparison<LayoutGroup> OuterFirst = (a, b) => DepthOf(a).CompareTo(DepthOf(b));

    private readonly List<Canvas> _present = [];
    private readonly List<Canvas> _canvases = [];
    private List<LayoutGroup> _awaited = [];
    private List<LayoutGroup> _arranged = [];
    private bool _areCanvasesStale;
    private bool _isArranging;

    /// <summary>Brings all layouts up to date, as the end of each tick does.</summary>
    public void LayoutAll() => Arrange(null);

    /// <summary>Lays out one branch now, and not only at the end of the tick.</summary>
    public void Layout(Box branch) => Arrange(branch);

    /// <summary>From back to front. Canvases that are a part of another canvas are left out.</summary>
    internal IReadOnlyList<Canvas> Canvases => _canvases;

    internal void Add(Canvas canvas)
    {
        _present.Add(canvas);
        MarkCanvases();
    }

    internal void Remove(Canvas canvas)
    {
        _present.Remove(canvas);
        MarkCanvases();
    }

    /// <summary>Lets the canvases be sorted anew at the next layout.</summary>
    internal void MarkCanvases() => _areCanvasesStale = true;

    /// <summary>Canvases inside an element with a new parent may now belong to another canvas.</summary>
    internal void FollowParent(Transform moved)
    {
        foreach (var canvas in _present)
        {
            if (!IsAtOrBelow(canvas.Transform, moved))
                continue;
            canvas.MarkTree();
            MarkCanvases();
        }
    }

    internal void MarkLayout(LayoutGroup group)
    {
        if (group.IsAwaited)
            return;
        group.IsAwaited = true;
        _awaited.Add(group);
    }

    private void Arrange(Box? branch)
    {
        // A listener that hears of a new size may ask for another layout, which a later round brings.
        if (_isArranging)
            return;
        _isArranging = true;
        try
        {
            FollowWindow();
            for (var round = 0; round < MostRounds; round++)
            {
                RefreshTrees();
                if (!ArrangeAwaited(branch))
                    return;
            }
        }
        finally
        {
            _isArranging = false;
        }
    }

    /// <returns>False if nothing was left to lay out.</returns>
    private bool ArrangeAwaited(Box? branch)
    {
        var hasArranged = false;
        (_awaited, _arranged) = (_arranged, _awaited);
        _arranged.Sort(OuterFirst);
        foreach (var group in _arranged)
        {
            group.IsAwaited = false;
            if (!group.IsActiveAndEnabled)
                continue;
            if (branch is not null && !AreRelated(branch.Transform, group.Transform))
            {
                MarkLayout(group);
                continue;
            }
            hasArranged = true;
            try
            {
                group.Arrange();
            }
            catch (Exception error)
            {
                _world.Report(error, group);
            }
        }
        _arranged.Clear();
        return hasArranged;
    }

    private void FollowWindow()
    {
        var window = _world.Platform.Window.Size;
        if (window == _seenWindow)
            return;
        var hasTurned = window.X > window.Y != _seenWindow.X > _seenWindow.Y;
        _seenWindow = window;
        MarkCanvases();
        PicturesVersion++;
        if (!hasTurned)
            return;
        foreach (var canvas in _canvases)
            canvas.FollowWindow();
    }

    private void RefreshTrees()
    {
        if (_areCanvasesStale)
            SortCanvases();
        foreach (var canvas in _canvases)
            canvas.FollowCamera();
        // A changed canvas also changes the canvases inside it, which may come earlier in the list.
        var hasChanged = true;
        while (hasChanged)
        {
            hasChanged = false;
            foreach (var canvas in _canvases)
                hasChanged |= canvas.RefreshTree();
        }
    }

    private void SortCanvases()
    {
        _areCanvasesStale = false;
        _canvases.Clear();
        foreach (var canvas in _present)
        {
            canvas.FindRoot();
            if (canvas.IsSeparate)
                _canvases.Add(canvas);
        }
        _canvases.Sort(static (a, b) =>
        {
            var order = b.IsInWorld.CompareTo(a.IsInWorld);
            if (order == 0)
                order = a.SortingLayer.CompareTo(b.SortingLayer);
            if (order == 0)
                order = a.Order.CompareTo(b.Order);
            return order != 0 ? order : a.Serial.CompareTo(b.Serial);
        });
    }

    private static bool AreRelated(Transform one, Transform other) => IsAtOrBelow(one, other) || IsAtOrBelow(other, one);

    internal static bool IsAtOrBelow(Transform place, Transform top)
    {
        for (var level = place; level is not null; level = level.Parent)
        {
            if (level == top)
                return true;
        }
        return false;
    }

    private static int DepthOf(LayoutGroup group)
    {
        var depth = 0;
        for (var level = group.Transform; level is not null; level = level.Parent)
            depth++;
        return depth;
    }
}
